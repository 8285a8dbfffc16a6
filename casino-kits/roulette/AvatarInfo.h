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

/// The card of who plays: his face, his name, and what he has at this table. The rim runs down while he has to wait.
class AvatarInfo : public Engine::Component {
public:
    Engine::Ref<Engine::Image> Icon;
    Engine::Ref<Engine::Label> nameText, creditsText;
    Engine::Ref<Engine::Ring> timeRim;
    Engine::Ref<Engine::SceneObject> readySprite;
    Engine::Ref<Engine::Button> avatarButton;  // to sit down here, at tables where one may choose

    /// Somebody sits here now.
    void FillInfo(const std::string& nickname, int balance, int avatarIndex) const;
    /// Nobody does.
    void ResetInfo() const;
    void ChangeAvatar(int index) const;
    void SetActiveAvatarButton(bool value) const;
    void SetCredits(int balance) const;
    void StartTimer(float seconds);
    /// For as long as last time.
    void StartTimer();
    void StopTimer();
    /// Something of his lies on the table.
    void ShowReady() const;
    void HideReady() const;
    /// Else it is plain: he has lost.
    void ToggleGoldRim(bool on) const;

    void OnEnable() override;
    void OnFrame() override;

private:
    float totalTime = 0;
    bool timerOn = false;
};

}  // namespace Casino
