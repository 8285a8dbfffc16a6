/*
 * Builds the opening screen and leads on to the main menu. A dark ground fills the canvas, and
 * above it lies a splash with the logo and a cover that starts out transparent. The logo's
 * component gets the groups and the animation, and the menu loads when it reports that it is
 * hidden.
 */
#include "content/scenes/SplashScene.h"

#include "content/scenes/SceneServices.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "store/UI/MainMenu/LogoAnimation.h"
#include "store/UI/MainMenu/ZumoLogo.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

UI::LogoAnimation& AddLogo(SceneObject& parent) {
    auto& logo = parent.AddChild("logo");
    logo.Add<Engine::Rect>();
    auto& animation = logo.Add<UI::LogoAnimation>();
    auto& hanger = Ui::AddIcon(logo, "hanger", "hanger", 120, "accent").Owner();
    // With the pivot in its middle, the hanger turns and scales about its own centre.
    hanger.Get<Engine::Rect>()->At({0.5f, 0.5f}, {0, 90}).pivot = {0.5f, 0.5f};
    animation.hanger = hanger;

    auto& lettering = Ui::AddObject(logo, "lettering");
    animation.lettering = lettering;
    // Each label's box is 1.2 times as high as its font size: 110.4 for the 92 of the first line.
    const auto write = [&lettering](const char* text, float size, const char* colour, float y) {
        auto& label = Ui::AddLabel(lettering, "text", text, size, colour);
        label.align = Engine::Align::Centre;
        label.Owner().Get<Engine::Rect>()->Sized(600, size * 1.2f).anchoredPosition.y = y;
    };
    write("Velmora", 92, "textOnDark", -16);
    write("Tycoon", 36, "accent", -84);
    return animation;
}

}  // namespace

void BuildSplash(Engine::Scene& scene) {
    AddRunServices(scene);
    auto& screen = scene.Add("screen");
    screen.Add<Engine::Canvas>();
    // A sibling of the splash and not its child, so the splash's CanvasGroup can't fade it.
    Ui::AddBox(screen, "ground", {.fill = Theme::GetColour("surfaceDark")}).Owner().Get<Engine::Rect>()->Fill();

    auto& splash = Ui::AddObject(screen, "splash");
    splash.Get<Engine::Rect>()->Fill();
    auto& logo = splash.Add<UI::ZumoLogo>();
    logo.zumoLogoParentCanvasGroup = splash.Add<Engine::CanvasGroup>();
    auto& cover = Ui::AddBox(splash, "cover", {.fill = Theme::GetColour("surfaceDarkEdge")}).Owner();
    cover.Get<Engine::Rect>()->Fill();
    auto& group = cover.Add<Engine::CanvasGroup>();
    group.alpha = 0;
    logo.blackImageCanvasGroup = group;
    logo.animator = AddLogo(splash);
    logo.OnHidden.Add(&logo, [] { Engine::Scenes::Load("MainMenu"); });
}

}  // namespace Velmora
