#pragma once

#include "engine/text/Wording.h"
#include "framework/Interaction/Interactable.h"

namespace Engine {
class AudioSource;
class BoxCollider;
}  // namespace Engine

namespace Velmora::Game {

/// The sign at the door, which the player turns to open the shop.
class MarketOpenSign : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> openLed;
    Engine::Ref<Engine::SceneObject> closeLed;
    /// A trigger that must stay free of furniture, or the player couldn't open the shop.
    Engine::Ref<Engine::BoxCollider> spaceToTurn;

    void Open() { Show(true); }
    void Close() { Show(false); }
    bool IsOpen() const { return open; }

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnEnable() override;

private:
    void Show(bool value);
    static void TellTutorial();
    static Engine::Wording HowLong();
    /// After a load: open as saved, but never before the day has begun.
    void FollowDay();

    Engine::Ref<Engine::AudioSource> audioSource;
    bool open = false;
};

}  // namespace Velmora::Game
