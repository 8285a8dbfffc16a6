/*
 * Builds the ground of a town page and returns the object that its content goes into. Build makes
 * a light page with a header, a way back and the balance; Dim makes just a dimmed ground. Both
 * store the ground in page.page and leave it switched off, so a page starts closed while its
 * component, on the owner, stays active.
 */
#include "content/screens/TownPages.h"

#include "content/computer/ComputerParts.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/MessagePlace.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;

SceneObject& TownPages::Build(Hollwick::TownPage& page, const Engine::Wording& title) {
    auto& ground = Ui::AddBox(page.Owner(), "ground", {.fill = Theme::GetColour("surface")}).Owner();
    ground.Get<Rect>()->Fill();
    ground.SetActive(false);
    page.page = ground;
    auto& inner = ScreenParts::AddPage(ground);

    auto& header = Ui::Row(inner, "header", 14);
    header.Get<Rect>()->Across(1, HeaderHeight);
    header.Get<Stack>()->left = header.Get<Stack>()->right = Theme::GetSize("space.screenEdge");
    ComputerParts::AddDarkGround(header);
    auto& back = ScreenParts::AddIconButton(header, "back from " + page.Owner().name, "back");
    back.OnClick.Add(&page, &Hollwick::TownPage::Close);
    // Takes the spare width of the row, which pushes the balance to the far end.
    Ui::AddLabel(header, "title", title, 28, "textOnDark").Owner().Add<Engine::StackItem>().grow = 1;
    ComputerParts::AddTownBalance(header);

    ground.Add<Trekmont::UISystem::MessagePlace>();

    auto& content = Ui::AddObject(inner, "content");
    // Starts 68 below the top, where the header ends.
    content.Get<Rect>()->Fill(0, HeaderHeight, 0, 0);
    return content;
}

SceneObject& TownPages::Dim(Hollwick::TownPage& page) {
    auto& ground = Ui::AddBox(page.Owner(), "ground", {.fill = Theme::GetColour("scrim")}).Owner();
    ground.Get<Rect>()->Fill();
    ground.SetActive(false);
    page.page = ground;
    return ScreenParts::AddPage(ground);
}

// Lies over the top 64 of a content that has no stack, so it pushes nothing down: what goes below
// must leave TabsHeight free.
SceneObject& TownPages::AddStrip(SceneObject& content) {
    auto& strip = Ui::Row(content, "strip", 8);
    strip.Get<Rect>()->Across(1, TabsHeight);
    strip.Get<Stack>()->left = strip.Get<Stack>()->right = Theme::GetSize("space.screenEdge");
    ComputerParts::AddDarkGround(strip);
    return strip;
}

}  // namespace Velmora
