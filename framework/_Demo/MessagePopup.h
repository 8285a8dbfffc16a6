#pragma once

#include "engine/core/Colour.h"
#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Graphic;
}

namespace Trekmont::Demo {

/// A hint that unfolds before a player who comes near. Its icon shows whether he has read it.
class MessagePopup : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Ref<Engine::SceneObject> m_Info;
    Engine::Ref<Engine::Graphic> m_Icon;
    Engine::Colour m_MessageSeenIconColor;
    SoundPlayer m_ProximityEnterAudio;
    SoundPlayer m_ProxmityExitAudio;

    void OnWake() override;
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    void Unfold(bool value) const;
};

}  // namespace Trekmont::Demo
