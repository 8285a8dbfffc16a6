/*
 * Opens and closes whatever fills the view. Open shows it, takes the focus and stops the clock if
 * StopsTime asks for it; Close gives all of that back. Both check isOpen, so a second call does
 * nothing.
 */
#include "legacy/Game/Devices/FullScreen.h"

#include "engine/scene/SceneObject.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::Focus;

void FullScreen::Open() {
    if (isOpen) return;
    isOpen = true;
    Trekmont::UISystem::MessageDisplayerUI::DismissAll();
    SetShown(true);
    if (page) Trekmont::SoundPlayer{"popup"}.Play2D();
    // GoBack is virtual, so going back follows the steps of the derived class.
    focus = Focus::Take(Focus::Mode::Pause, Trekmont::ViewParts::All(), [this] { GoBack(); });
    if (StopsTime()) {
        standstill.emplace(Engine::Standstill::Sounds::GoOn);
        messages = Trekmont::UISystem::MessageDisplayerUI::HoldBack();  // they would freeze, too
    }
    OnOpened();
}

void FullScreen::Close() {
    if (!isOpen) return;
    // isOpen is still true here, so OnClosed must not call Close.
    OnClosed();
    isOpen = false;
    SetShown(false);
    focus = {};
    standstill.reset();
    messages.reset();
    Velmora::EventManager::comeBackGame();
}

void FullScreen::SetShown(bool value) {
    if (page) page->SetActive(value);
}

bool FullScreen::IsViewFree() {
    return Focus::Current && Focus::Current->IsFree() && !Trekmont::UISystem::FadeScreenUI::CoversView();
}

}  // namespace Hollwick
