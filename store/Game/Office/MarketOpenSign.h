#pragma once

#include "engine/text/Wording.h"
#include "framework/Interaction/Interactable.h"

namespace Engine {
class AudioSource;
class BoxCollider;
}  // namespace Engine

namespace Velmora::Game {

/// The sign at the door. Only with it does a day of trade begin.
class MarketOpenSign : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> openLed;
    Engine::Ref<Engine::SceneObject> closeLed;
    /// A trigger that no furniture reaches into, or the shop could stay closed.
    Engine::Ref<Engine::BoxCollider> roomToTurn;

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
    /// After a load: open as it was saved, but never before the day has begun.
    void FollowDay();

    Engine::Ref<Engine::AudioSource> audioSource;
    bool open = false;
};

}  // namespace Velmora::Game
