/*
 * Describes a card for one person and makes a list of such cards. The portrait is in the upper
 * part, and a white sheet with the name, three facts and a button covers the lower part. The parts
 * are handed to the Hollwick::FaceCard on the cell, through which a card is filled, since the
 * texts here are blank.
 */
#include "content/screens/FaceCards.h"

#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/UI/FaceCard.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

// The sheet gets what the picture leaves: 462 - 240 = 222.
constexpr float Height = 462, PictureHeight = 240, Margin = 20;

const Engine::Template Card("FaceCard", [](SceneObject& cell) {
    cell.Require<Rect>();
    auto& card = cell.Add<Hollwick::FaceCard>();
    const float radius = Theme::GetSize("radius.card");
    Engine::BoxStyle style{.fill = Theme::GetColour("selectedSoft"), .radius = radius};
    Theme::AddShadow(style, "card");
    cell.Add<Engine::Box>().style = style;
    auto& portrait = Ui::AddObject(cell, "portrait").Add<Engine::Image>();
    // The portrait starts at 219, and its lowest 3 lie behind the sheet, so no gap shows between
    // them. It ends at 445, which leaves 17 above it.
    portrait.Owner().Get<Rect>()->At({0.5f, 0}, {0, Height - PictureHeight - 3}).Sized(226, 226);
    portrait.takesPointer = false;
    card.portrait = portrait;

    auto& sheet = Ui::AddBox(cell, "sheet", {.fill = Theme::GetColour("surfaceRaised"), .radius = radius}).Owner();
    sheet.Get<Rect>()->Across(0, Height - PictureHeight);
    auto& words = Ui::Column(sheet, "words", 3);
    // The 76 at the bottom keep the words clear of the button, which takes 16 + 56 = 72.
    words.Get<Rect>()->Fill(Margin, 14, Margin, 76);
    card.name = Ui::AddLabel(words, "name", "", 24);
    for (int i = 0; i < 3; ++i) {
        auto& fact = Ui::AddLabel(words, "fact", "", 18, "textMuted", false);
        fact.smallestSize = 14;
        // The facts are listed from top to bottom, so their index is their line on the card.
        card.facts.emplace_back(fact);
    }
    card.button = Ui::AddButton(sheet, "choose", Engine::ControlStyle::Plain, " ");
    // The button stretches with the sheet, so its width is a difference: -32 leaves 16 free on
    // both sides.
    card.button->Owner().Get<Rect>()->Across(0, 56, 16).size.x = -32;
    card.dismissButton = Ui::AddButton(cell, "dismiss", Engine::ControlStyle::Plain, {"Office", "Dismiss"});
    card.dismissButton->Owner().Get<Rect>()->At({1, 1}, {-12, -12}).Sized(112, 40);
    Ui::LabelOf(*card.dismissButton).smallestSize = 14;
    // Starts hidden, so whoever fills the card has to switch it on for people who can be
    // dismissed.
    card.dismissButton->Owner().SetActive(false);
    card.dismissButton->Owner().Add<Engine::IgnoresDoubleClicks>();  // the next rent collector takes his place
    for (const auto& button : {card.button, card.dismissButton}) ScreenParts::AddClickSound(*button);
});

}  // namespace

// The column runs down to the lower edge of the content. Four cards of 285 take 1140 of its width,
// before the gaps.
Engine::LongList& AddFaceCards(SceneObject& content, const char* name) {
    const float edge = Theme::GetSize("space.screenEdge");
    auto& column = Ui::Column(content, "column");
    column.Get<Rect>()->Fill(edge, 44, edge, 0);
    return WindowParts::AddList(column, name, Card, {285, Height});
}

}  // namespace Velmora
