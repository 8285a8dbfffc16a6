/*
 * Registers the developers' console commands, each with a name, a help text and a function that
 * gets the typed words. Some call PlayerDatabase or set a static value; the others act through
 * ForAll on the objects of a type and do nothing where none is found. Words are turned into
 * numbers inside these functions, and one that can't be read throws before anything is changed.
 */
#include "store/Developer/GameCommands.h"

#include <algorithm>
#include <string>

#include "engine/console/DeveloperConsole.h"
#include "engine/core/Log.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/UISystem/PlayerUIGameplayParent.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"
#include "store/Utility/FillEditor.h"

namespace Velmora {
namespace {

using Engine::DeveloperConsole;
using Engine::Log;
using Game::PlayerDatabase;
using Game::Cargo::TruckManager;
using Trekmont::UISystem::PlayerUIGameplayParent;
using Trekmont::WorldManagement::WorldManager;
using Words = DeveloperConsole::Arguments;

/// Throws if it isn't a number, which the console reports.
int Whole(const Words& words) { return std::stoi(words.at(0)); }

/// A product that fits the display; none if it isn't empty, or is a mannequin or a storage box.
const Engine::Template* GoodsFor(const Game::PlaceableAreaController& display) {
    const auto& slots = display.placeableInteractInfoList;
    const bool isEmpty = std::ranges::none_of(slots, [](const auto& slot) { return slot->TopProduct(); });
    // none_of is true for an empty list too, so it takes the check of slots.empty() to keep
    // slots.front() below valid.
    if (slots.empty() || !isEmpty || display.Rule().IsBody() || display.Rule().IsBox()) return nullptr;
    for (const auto& product : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList) {
        const auto& data = product->productData;
        // WhyNot gives a reason against the product, so a false result means that it fits. Only
        // the first slot is asked, and the first fitting product in the list wins.
        if (!display.WhyNot(data, *slots.front())) return data.productPrefab.Get();
    }
    return nullptr;
}

template <class T, class Call>
void ForAll(Call call) {
    for (auto* found : Engine::Scenes::FindAll<T>()) call(*found);
}

}  // namespace

void GameCommands::Register() {
    const auto add = &DeveloperConsole::Command;
    add("AddMoney", "AddMoney 500",
        [](const Words& words) { PlayerDatabase::AddMoneyCommand(std::stod(words.at(0))); });
    // Whole reads the first word only; if there is none, at() throws.
    add("SetLevel", "SetLevel 7", [](const Words& words) { PlayerDatabase::SetLevel(Whole(words)); });
    add("AddSkillPoint", "AddSkillPoint 40: experience, as if earned",
        [](const Words& words) { PlayerDatabase::AddNewSkillPoint(Whole(words)); });
    add("SetMaxLevelMoneyAndUnlockEverything", "all that the game has",
        [](const Words&) { PlayerDatabase::SetMaxLevelMoneyAndUnlockEverything(); });

    add("SetDayDuration", "SetDayDuration 10: minutes that 24 hours take", [](const Words& words) {
        // The number is read once, while the closure is made, so a bad word is reported even where
        // there is no WorldManager.
        ForAll<WorldManager>([minutes = Whole(words)](auto& clock) { clock.SetDayDuration(minutes); });
    });
    add("SetHour", "SetHour 17; begins the day if need be",
        [](const Words& words) { ForAll<WorldManager>([hour = Whole(words)](auto& clock) { clock.SetHour(hour); }); });
    add("SetTotalDay", "the number of the day, or SetTotalDay 30", [](const Words& words) {
        // Capturing words by reference works because ForAll calls at once and keeps nothing. The
        // word is read per clock here, so without a clock nothing is parsed or printed.
        ForAll<WorldManager>([&words](auto& clock) {
            if (words.empty()) Log::Debug(std::to_string(clock.TotalDays()));
            else clock.SetTotalDays(Whole(words));
        });
    });
    add("SetTruckComeDelay", "seconds until an ordered truck sets off, or SetTruckComeDelay 5", [](const Words& words) {
        // The delay is static, so it can be shown and set without a TruckManager in the scene.
        // Fractions such as 2.5 are accepted.
        if (words.empty()) Log::Debug(std::to_string(TruckManager::SetTruckComeDelay));
        else TruckManager::SetTruckComeDelay = std::stof(words[0]);
    });

    add("FillDisplays", "goods on every empty display, to see how it looks", [](const Words&) {
        ForAll<Game::PlaceableAreaController>([](auto& display) {
            // The keyword template is needed because the type of display depends on the generic
            // lambda. Displays for which GoodsFor finds nothing are left as they are.
            if (const auto* goods = GoodsFor(display)) display.Owner().template Add<FillEditor>().productPrefab = goods;
        });
    });

    add("SetActivePlayerUI", "shows the player's screen",
        [](const Words&) { ForAll<PlayerUIGameplayParent>([](auto& screen) { screen.SetActivePlayerUI(); }); });
    add("SetDisablePlayerUI", "hides it, for pictures of the shop alone",
        [](const Words&) { ForAll<PlayerUIGameplayParent>([](auto& screen) { screen.SetDisablePlayerUI(); }); });
}

}  // namespace Velmora
