#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont {

/// Remembers that a scene's gas mask was found, and takes it away again after a load.
class GasMaskSaveLoad : public Engine::Component, public ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> gasMask;
    bool collected = false;

    Engine::ValueList SaveMembers() override { return {collected}; }
    void LoadMembers(const Engine::ValueList& members) override {
        collected = members.at(0).As<bool>();
        if (collected && gasMask) gasMask->Destroy();
    }
};

}  // namespace Trekmont
