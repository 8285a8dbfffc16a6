#pragma once

#include "engine/text/Wording.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Trekmont {
class IPauseHandler;
}

namespace Trekmont::UISystem {

/// Something that the player has to read. Until he confirms, no other screen can pause or resume the game.
class InfoBoxUI : public PlayerUIBehaviour {
public:
    inline static Engine::Ref<InfoBoxUI> Instance;

    struct InfoBoxTemplate {
        Engine::Ref<Engine::SceneObject> box;
        Engine::Ref<Engine::Label> infoText;
        Engine::Ref<Engine::Button> infoButton;
    } infoBoxTemplate;
    SoundPlayer openSound;

    void OpenInfoBoxUI(const Engine::Wording& text);
    void DoneButtonClick();

    void OnWake() override;
    void OnAttachment() override;

private:
    void Open(bool value);

    Engine::Ref<IPauseHandler> pauseHandler;
    Focus::Hold focus;
};

}  // namespace Trekmont::UISystem
