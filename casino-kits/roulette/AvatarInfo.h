#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
class Ring;
}  // namespace Engine

namespace Casino {

/// A player's card: his face, his name, and his credits at this table. The rim runs down while he has to wait. It is
/// the local player's card until it gets another face.
class AvatarInfo : public Engine::Component {
public:
    Engine::Ref<Engine::Image> Icon;
    Engine::Ref<Engine::Label> nameText, creditsText;
    Engine::Ref<Engine::Ring> timeRim;
    Engine::Ref<Engine::SceneObject> readySprite;
    Engine::Ref<Engine::Button> avatarButton;  // to sit down here, at tables with a choice of seats

    /// Somebody sits here now.
    void FillInfo(const std::string& nickname, int balance, int avatarIndex);
    /// Nobody sits here now.
    void ResetInfo();
    void ChangeAvatar(int index);
    void SetActiveAvatarButton(bool value) const;
    void SetCredits(int balance) const;
    void StartTimer(float seconds);
    /// For as long as last time.
    void StartTimer();
    void StopTimer();
    /// The player has laid a bet.
    void ShowReady() const;
    void HideReady() const;
    /// Without the gold, the rim is plain: the player has lost.
    void ToggleGoldRim(bool on) const;

    void OnEnable() override;
    void OnFrame() override;

private:
    float totalTime = 0;
    bool timerOn = false;
    bool isLocalPlayers = true;
};

}  // namespace Casino
