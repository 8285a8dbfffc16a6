/*
 * Builds a box with an icon, a text and a button over a darkened screen, and gives its parts to
 * InfoBoxUI.
 */
#include "content/screens/InfoBox.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "store/UI/Notifications/InfoBoxUI.h"

namespace Velmora {

using Engine::Rect;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;

void AddInfoBox(Engine::SceneObject& screen) {
    auto& canvas = ScreenParts::AddCanvas(screen, "info box", 40);
    auto& ui = canvas.Add<Trekmont::UISystem::InfoBoxUI>();
    ui.openSound = {"popup"};
    // The ground fills the screen and holds the card, so this one object shows and hides
    // everything. InfoBoxUI is on the canvas above it and stays active while the ground is off.
    auto& ground = Ui::AddBox(canvas, "ground", {.fill = Theme::GetColour("scrim")}).Owner();
    ground.Get<Rect>()->Fill();
    ground.SetActive(false);
    auto& card = Ui::AddPanel(ground, "card").Owner();
    card.Get<Rect>()->Sized(460, 0);
    auto& column = card.Add<Stack>();
    column.Padding(28).spacing = 20;
    // The height follows the text: padding, gaps, icon and button take 200, so a text 50 high
    // makes a card of 250.
    column.fits = true;
    auto& icon = Ui::AddIcon(card, "icon", "info", 44, "accent");
    icon.Owner().Get<Rect>()->Sized(0, 44);
    auto& text = Ui::AddLabel(card, "text", "", 21, "textOnDark", false);
    text.wraps = true;
    text.align = Engine::Align::Centre;
    auto& done = ScreenParts::AddButton(card, Engine::ControlStyle::Primary, "Got it");
    done.Owner().Get<Rect>()->Sized(0, 60);
    done.key = Engine::KeyCode::Return;
    ui.infoBoxTemplate = {ground, text, done};
}

}  // namespace Velmora
