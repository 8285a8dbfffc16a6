/*
 * Builds the dialog in which the player picks a place to play. MapSelectionMenuUI on the row of
 * cards gets the PlaceCard template, the row to put the cards in and the list of places, each with
 * an id, a name, a picture and its saved game. Two of its events open a question each, one for
 * beginning anew and one for a game that can't be read. In both, agreeing calls StartAnew on the
 * same component.
 */
#include "content/screens/PlacesPanel.h"

#include "content/scenes/SavedGames.h"
#include "content/screens/ScreenParts.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/UISystem/MapSelectionMenuUI.h"
#include "framework/UISystem/PanelUI.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Ui;

// Words is the height of the strip for the name at the bottom of a card.
constexpr float CardWidth = 340, CardHeight = 290, Border = 8, Words = 72;

const Engine::Template PlaceCard("PlaceCard", [](SceneObject& card) {
    card.Add<Rect>().Sized(CardWidth, CardHeight);
    auto& button = Ui::AddButton(card, "go there", Engine::ControlStyle::Dark, {"Menu", "Places"});
    ScreenParts::AddClickSound(button);
    button.Owner().Get<Rect>()->Fill();
    auto& label = button.Owner().Find("label")->Require<Engine::StackItem>();
    // Taken out of the button's stack, so that the label keeps to its strip at the bottom instead
    // of being arranged with the picture.
    label.ignored = true;
    label.Owner().Get<Rect>()->Across(0, Words, 0);
    label.Owner().Get<Engine::Label>()->align = Engine::Align::Centre;
    auto& picture = Ui::AddObject(button.Owner(), "Sprite");
    picture.Add<Engine::StackItem>().ignored = true;
    // Leaves the border on three sides and the strip of words below: 340 - 2 * 8 = 324 wide and
    // 290 - 8 - 72 = 210 high.
    picture.Get<Rect>()->Fill(Border, Border, Border, Words);
    picture.Add<Engine::Image>().takesPointer = false;
    // A child of the card and not of the big button, added after it, so it lies on top and has
    // clicks of its own.
    auto& anew = ScreenParts::AddIconButton(card, "begin anew", "rotate");
    anew.Owner().Get<Rect>()->At({1, 1}, {-Border - 8, -Border - 8}).Sized(52, 52);
});

}  // namespace

void AddPlaces(SceneObject& canvas, Engine::Button& button) {
    // Sized for three cards: they take 3 * 340 and two gaps of 18, which is 1056 of the 1120. A
    // fourth place in the list below needs a wider dialog.
    const auto dialog =
        ScreenParts::AddDialog(canvas, "places page", "Places", {3 * CardWidth + 100, CardHeight + 120});
    // The panel itself is captured, not the local dialog, which is gone by the time of the click.
    button.OnClick.Add(&dialog.panel, [&panel = dialog.panel] { panel.Show(true); });
    auto& cards = Ui::Row(dialog.content, "cards", 18);
    cards.Get<Rect>()->Fill();
    auto& places = cards.Add<Trekmont::UISystem::MapSelectionMenuUI>();
    places.m_MapSelectionTemplate = &PlaceCard;
    places.m_SpawnRoot = cards;
    places.m_LoadDelay = 1;
    // The event only opens the question; StartAnew runs after a yes. The component therefore has
    // to remember which place was meant between the two.
    const auto ask = [&](Engine::Event<>& moment, const char* name, const ScreenParts::QuestionTexts& texts) {
        const auto question = ScreenParts::AddQuestion(canvas, name, texts);
        moment.Add(&question.panel, [&panel = question.panel] { panel.Show(true); });
        question.yes.OnClick.Add(&places, &Trekmont::UISystem::MapSelectionMenuUI::StartAnew);
    };
    ask(places.OnStartAnew, "place anew question",
        {"Begin there anew?", "Begin there anew text", "Go on there", "Start anew"});
    ask(places.OnUnreadable, "unreadable question",
        {"Unreadable game", "Unreadable game text", "Go on there", "Start anew"});
    places.m_Maps = {{"Store",
                      {"Computer", "Your shop"},
                      Engine::Texture::Load("ui/places/store.jpg"),
                      Trekmont::SaveLoadManager::ShopSlot},
                     {"Town", {"Menu", "The town"}, Engine::Texture::Load("ui/places/town.jpg"), TownGame},
                     {"Camp", {"Menu", "The camp"}, Engine::Texture::Load("ui/places/camp.jpg"), CampGame}};
}

}  // namespace Velmora
