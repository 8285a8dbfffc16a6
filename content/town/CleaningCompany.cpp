/*
 * Sets up a company of four cleaners and the computer window that shows them. AddCleaningCompany
 * fills the WorkersManager's list of cleaners, and AddCleanersPage builds a window with a page of
 * people and a page of houses. The two functions pass nothing to each other; the window's live
 * contents are left to CleanerUI, which receives the labels, lists and pages built here.
 */
#include "content/town/CleaningCompany.h"

#include <string>

#include "content/scenes/PlayMode.h"
#include "content/screens/FaceCards.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Cleaners/CleanerUI.h"
#include "legacy/Game/Cleaners/WorkersManager.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Hollwick::PlayerWorkers::CleanerSetting;

// Unlike the rows of the bank, this one keeps its tile and centres an icon in it. The wording is
// empty because the template does not know which house it will show.
const Engine::Template HouseRow("DirtyHouseRow", [](SceneObject& object) {
    auto& row = WindowParts::BuildCardRow(object, "");
    Ui::AddIcon(*row.tile, "icon", "home", 40, "textMuted").Owner().Get<Rect>()->At({0.5f, 0.5f});
});

}  // namespace

void AddCleaningCompany(Engine::Scene& scene) {
    auto& company = AddSaved(scene, "cleaning company").Add<Hollwick::PlayerWorkers::WorkersManager>();
    const auto add = [&company](const char* name, const char* ground, int minutes, int experience, int price) {
        CleanerSetting cleaner;
        // Read before the push, so the numbers start at 1 and follow the order of the calls: Anouk
        // is 1, Greta 4. A cleaner put in between renumbers those after it.
        cleaner.ID = static_cast<int>(company.cleanerSettingSO.size()) + 1;
        cleaner.localizationEntry_CharacterName = name;
        // The picture is found by the cleaner's name, so "Anouk" needs ui/staff/Anouk.png. The
        // same name is the localisation entry, and a new name has to exist in both places.
        cleaner.avatar = {.icon = "",
                          .colour = Engine::Colour::FromHex(ground),
                          .texture = Engine::Texture::Load("ui/staff/" + std::string(name) + ".png")};
        cleaner.unlockXP = experience;
        cleaner.cleanTimeMinutes = minutes;
        cleaner.priceBase = price;
        company.cleanerSettingSO.push_back(cleaner);
    };
    // The numbers are minutes, experience and price. Quicker cleaners need more experience and
    // cost more, from 60 minutes for 60 to 20 minutes for 150.
    add("Anouk", "#F7D9A8", 60, 10, 60);
    add("Yara", "#F2C9C2", 45, 40, 80);
    add("Emil", "#CFE0EE", 30, 80, 110);
    add("Greta", "#E9E3ED", 20, 140, 150);
}

ComputerParts::Window& AddCleanersPage(SceneObject& windows) {
    auto& ui = ComputerParts::AddWindow<Hollwick::PlayerWorkers::CleanerUI>(windows, "cleaners");
    auto& head = Ui::Row(ui.Owner(), "head", 8);
    head.Get<Rect>()->Across(1, 44, 12);
    head.Get<Engine::Stack>()->right = Theme::GetSize("space.screenEdge");
    // An empty object that takes the free width and so pushes the star and the number to the
    // right.
    Ui::AddObject(head, "room").Add<Engine::StackItem>().grow = 1;
    Ui::AddIcon(head, "star", "star", 24, "accent");
    ui.globalXpText = Ui::AddLabel(head, "experience", "", 20);

    // Both pages fill the same area and lie over each other. Neither is hidden here, so CleanerUI
    // has to choose which one shows.
    const auto addPage = [&ui](const char* name) -> SceneObject& {
        auto& page = Ui::AddObject(ui.Owner(), name);
        page.Get<Rect>()->Fill(0, 16, 0, 0);
        return page;
    };
    auto& people = addPage("people");
    ui.cleanersPage = people;
    ui.cleaners = AddFaceCards(people, "company");

    auto& houses = addPage("houses");
    ui.housesPage = houses;
    auto& rows = WindowParts::AddRows(houses);
    auto& line = Ui::Row(rows, "line", 14);
    line.Get<Rect>()->Sized(0, 56);
    ui.backButton = ScreenParts::AddIconButton(line, "back to cleaners", "back");
    ui.chosenText = Ui::AddLabel(line, "chosen", "", 22);
    ui.houses = WindowParts::AddList(rows, "dirty houses", HouseRow, {0, 92});
    return ui;
}

}  // namespace Velmora
