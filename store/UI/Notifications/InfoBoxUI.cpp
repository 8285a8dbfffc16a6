/*
 * Shows a text in a box that holds the game until it is confirmed. Opening and closing both go
 * through Open, so that the pause handler, the box, the focus and the cursor change together.
 */
#include "store/UI/Notifications/InfoBoxUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/_Core/IPauseHandler.h"
#include "framework/_Core/Player.h"
#include "store/Utility/ZumoCursorControl.h"

namespace Trekmont::UISystem {

void InfoBoxUI::OnWake() {
    Instance = this;
    infoBoxTemplate.infoButton->OnClick.Add(this, &InfoBoxUI::DoneButtonClick);
}

void InfoBoxUI::OnAttachment() { pauseHandler = GetModule<IPauseHandler>(); }

void InfoBoxUI::OpenInfoBoxUI(const Engine::Wording& text) {
    // The screen may not be attached to the player yet.
    auto* player = Trekmont::Player::LocalPlayer();
    if (!pauseHandler && player) pauseHandler = player->GetModule<IPauseHandler>();
    infoBoxTemplate.infoText->SetText(text);
    openSound.Play2D();
    Open(true);
}

void InfoBoxUI::DoneButtonClick() { Open(false); }

void InfoBoxUI::Open(bool value) {
    // Without a handler the box still opens, and the focus is taken all the same.
    if (pauseHandler) pauseHandler->SetStopPauseHandler(value);
    infoBoxTemplate.box->SetActive(value);
    // The callback closes the box just as the button does. On closing, an empty Hold replaces the
    // one taken here.
    focus = value ? Focus::Take(Focus::Mode::Pause, {}, [this] { DoneButtonClick(); }) : Focus::Hold();
    Velmora::Utility::ZumoCursorControl::SetCursorActive(value);
}

}  // namespace Trekmont::UISystem
