#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Template;
}

namespace Velmora::Game {

/// Creates one object per game; after that, the saved game has it.
class SaveableItemSpawner : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    Engine::Ref<const Engine::Template> item;

    void OnEnable() override;
    Engine::ValueList SaveMembers() override { return {instantiatedOneTime}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void OnGameLoaded();

    bool instantiatedOneTime = false;
};

}  // namespace Velmora::Game
