/*
 * Reads the steps of the shop tutorial from a data file and builds what shows them: the current
 * step on the HUD, a welcome and a goodbye message, and signs that stand in the world. The HUD
 * parts are handed to one TutorialUI, which holds them through its fields, so AddTutorial has to
 * fill those fields while it builds. The signs are apart from that: AddTutorialSign puts a
 * component on an object in the shop and gives it the template to use. Steps and signs both carry
 * a tutorialName.
 */
#include "content/screens/ShopTutorial.h"

#include <array>
#include <nlohmann/json.hpp>
#include <optional>

#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/storage/DataFile.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "framework/UISystem/StitchedEdge.h"
#include "store/Tutorial/TutorialData.h"
#include "store/Tutorial/TutorialHUD.h"
#include "store/Tutorial/TutorialUI.h"
#include "store/Tutorial/TuturialHudTemplate.h"
#include "store/UI/HidesWithHud.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;
using Game::Tutorial::PlayerTutorialActionType;
using Game::Tutorial::TutorialData;

// These texts come from a table of their own, not from "Menu", so ScreenParts::AddText can't be
// used for them.
Engine::Wording Text(std::string entry) { return Engine::Wording("VLR_Tutorial", std::move(entry)); }

std::optional<PlayerTutorialActionType> ActionOf(const std::string& name) {
    // The position in this list is the value of the action, so the order must be that of
    // PlayerTutorialActionType, counted from 0: "StoreOpened" gives 4. The spelling is what the
    // data file has to use, odd forms included.
    constexpr std::array Names = {
        "ProductOrdered", "TakedProductsFromCargoBox",     "PlaceProductsOnShelves",  "ProductPriceHasChanged",
        "StoreOpened",    "CustomerCameToTheCashRegister", "PlayerSitToCashRegister", "ProductBarcodeScanned",
    };
    for (std::size_t i = 0; i < Names.size(); ++i) {
        if (name == Names[i]) return static_cast<PlayerTutorialActionType>(i);
    }
    return std::nullopt;
}

// Turns one entry of the file into a step. "do" and "name" must be there, or at() throws; "times"
// is 1 when left out. An entry with "do" as "StoreOpened" and nothing about times asks for that
// action once.
TutorialData ReadStep(const nlohmann::json& item) {
    const std::string name = item.at("do");
    const auto action = ActionOf(name);
    if (!action) throw std::runtime_error("there is no such action: " + name);
    TutorialData step;
    // One name serves as the step's identity and as its entry in the text table.
    step.tutorialName = step.tutorialInfoText_localizationEntryName = item.at("name");
    step.tutorialRequirements.requirementType = *action;
    step.tutorialRequirements.requirementCount = item.value("times", 1);
    // Without "after" the lookup gets an empty name, finds nothing, and the step has no condition
    // for becoming active.
    if (const auto after = ActionOf(item.value("after", ""))) {
        step.hasRequirementsForActive = true;
        step.tutoriealActiveRequirements.requirementType = *after;
    }
    return step;
}

void AddCurrentStep(SceneObject& page, Game::Tutorial::UI::TutorialUI& ui) {
    constexpr float Width = 340;  // for three lines, or the longest text would hide the amount at the register
    constexpr int MostSteps = 12;
    auto& quest = Ui::Column(page, "quest", 8);
    quest.Add<Engine::Box>().style = HudBox("hud");
    quest.Get<Engine::Box>()->takesPointer = false;
    quest.Get<Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge"), -126}).Sized(Width, 0);
    auto& stack = *quest.Get<Stack>();
    // The height of 0 above is replaced by what the text needs; of the width, 304 is left between
    // the sides.
    stack.fits = true;
    stack.left = stack.right = 18;
    stack.top = 14;
    stack.bottom = 16;

    auto& head = Ui::Row(quest, "head", 10);
    head.Get<Rect>()->Sized(0, 28);
    Ui::AddIcon(head, "icon", "hanger", 28, "accent");
    ui.stepText = Ui::AddLabel(head, "step", "", 18, "textOnDarkMuted");
    auto& bar = Ui::Row(head, "steps", 4);
    bar.Add<Engine::StackItem>().grow = 1;
    // The marks are made once, as many as MostSteps, and share the bar's width equally because
    // each grows by the same weight. A tutorial of more steps than that would need a larger number
    // here.
    for (int i = 0; i < MostSteps; ++i) {
        auto& mark = Ui::AddBox(bar, "mark", {.fill = {}, .radius = 3});
        mark.takesPointer = false;
        mark.Owner().Get<Rect>()->Sized(1, 6);
        mark.Owner().Add<Engine::StackItem>().grow = 1;
    }
    ui.stepBar = bar;
    ui.tick = Ui::AddIcon(head, "tick", "check", 28, "positiveOnDark").Owner();
    ui.tick->SetActive(false);

    auto& text = Ui::AddLabel(quest, "text", "", 20, "textOnDark");
    text.wraps = true;
    ui.tutorialText = text;
    page.Add<Trekmont::UISystem::RightToLeftMirror>();
    // The box starts hidden, and TutorialUI gets it as questParent to bring it up.
    quest.SetActive(false);
    ui.questParent = quest;
    quest.Add<Trekmont::UISystem::ReservedScreenArea>();
}

/// A card in the middle of the screen, with one thing to press.
Engine::Button& AddMessage(SceneObject& tutorial, const char* name, const char* icon) {
    auto& cover = Ui::AddObject(tutorial, name);
    cover.Get<Rect>()->Fill();
    // A canvas of its own gives the message its own place in the drawing order, apart from the HUD
    // it hangs under.
    cover.Add<Engine::Canvas>().order = 15;
    cover.Add<Engine::Box>().style.fill = Theme::GetColour("scrim");
    auto& card = Ui::AddPanel(cover, "card").Owner();
    card.Get<Rect>()->Sized(620, 400);
    auto& seam = Ui::AddObject(card, "seam").Add<Trekmont::UISystem::StitchedEdge>();
    seam.Owner().Get<Rect>()->Fill(12);
    // The seam runs 12 inside the card's edge, so its corners are drawn with a smaller radius than
    // the panel's.
    seam.topRadius = seam.bottomRadius = Theme::GetSize("radius.panel") - 8;
    seam.colour = Theme::GetColour("textOnDarkMuted").WithAlpha(0.5f);

    auto& column = Ui::Column(card, "column", 14);
    column.Get<Rect>()->Fill(52, 36, 52, 44);
    column.Get<Stack>()->across = Stack::Place::Middle;
    Ui::AddIcon(column, "icon", icon, 52, "accent");
    // One name yields the texts: "welcome" stands for the title, "welcome text" for the body and
    // "welcome button" for the button. AddTutorial also finds the cover by it.
    const std::string key = name;
    Ui::AddLabel(column, "title", Text(key), 32, "textOnDark");
    auto& text = Ui::AddLabel(column, "text", Text(key + " text"), 20, "textOnDarkMuted", false);
    text.wraps = true;
    text.align = Engine::Align::Centre;
    text.Owner().Get<Rect>()->Sized(500, 0);
    // The text takes the spare height, which holds the button at the bottom of the card however
    // short the text is.
    text.Owner().Add<Engine::StackItem>().grow = 1;
    auto& button = Ui::AddButton(column, key + " button", Engine::ControlStyle::Primary, Text(key + " button"));
    button.key = Engine::KeyCode::Return;
    button.Owner().Get<Rect>()->Sized(320, 72);
    Ui::LabelOf(button).fontSize = 24;
    cover.SetActive(false);
    return button;
}

// Builds the sign that AddTutorialSign refers to through its template. Both arrows are made here,
// on either side of the icon and the step's text, and handed to the component, so the order of
// these calls is the order in the bubble.
void BuildSign(SceneObject& object) {
    auto& canvas = object.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {240, 72};
    canvas.inFront = true;
    object.Add<UI::HidesWithHud>();
    auto& bubble = AddBubble(object, "bubble", "hud");
    bubble.Get<Rect>()->Sized(0, 60);
    auto& sign = object.Add<Game::Tutorial::TuturialHudTemplate>();
    sign.leftArrow = Ui::AddIcon(bubble, "left", "back", 28, "textOnDark").Owner();
    Ui::AddIcon(bubble, "icon", "hanger", 34, "accent");
    sign.stepText = Ui::AddLabel(bubble, "step", "", 28, "textOnDark");
    sign.rightArrow = Ui::AddIcon(bubble, "right", "forward", 28, "textOnDark").Owner();
}

const Engine::Template TutorialSign("TutorialSign", BuildSign);

}  // namespace

Game::Tutorial::TutorialHUD& AddTutorialSign(SceneObject& object, const char* step, Engine::Vec3 above) {
    auto& sign = object.Add<Game::Tutorial::TutorialHUD>();
    // Has to be the "name" of a step in the data file, as that is what ReadStep puts into the
    // field of the same name.
    sign.tutorialName = step;
    sign.hudPrefab = TutorialSign;
    sign.offset = above;
    return sign;
}

std::vector<TutorialData> TutorialSteps() {
    constexpr const char* File = "data/tutorial.json";
    std::vector<TutorialData> steps;
    const auto data = Engine::DataFile::Load(File);
    // A file without "steps" gives an empty list and no complaint.
    for (const auto& item : data.value("steps", nlohmann::json::array())) {
        // Caught for each entry, so a bad one is reported and left out while the others keep their
        // order. JSON errors, such as a missing "do" or an entry that is no object, derive from
        // std::exception and end here too.
        try {
            steps.push_back(ReadStep(item));
        } catch (const std::exception& error) {
            Engine::DataFile::Complain(File, "steps", error.what());
        }
    }
    return steps;
}

void AddTutorial(SceneObject& hud) {
    auto& tutorial = Ui::AddObject(hud, "tutorial");
    tutorial.Get<Rect>()->Fill();
    tutorial.Add<UI::HidesWithHud>();
    auto& done = tutorial.Add<Engine::AudioSource>();
    done.clip = Engine::AudioClip::Load("level_up");
    done.group = "Interface";
    auto& ui = tutorial.Add<Game::Tutorial::UI::TutorialUI>();
    AddCurrentStep(ScreenParts::AddPage(tutorial), ui);
    ui.welcomeMessageStartButton = AddMessage(tutorial, "welcome", "store");
    // AddMessage returns the button and not the cover, so the cover is looked up by name. This has
    // to come after the call that makes it, and Find has to reach it although it is switched off.
    ui.welcomeMessageParent = tutorial.Find("welcome");
    ui.tutorialEndMessageContinueButton = AddMessage(tutorial, "goodbye", "trophy");
    ui.tutorialEndMessageParent = tutorial.Find("goodbye");
}

}  // namespace Velmora
