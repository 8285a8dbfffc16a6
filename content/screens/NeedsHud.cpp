/*
 * Builds the displays of the player's condition: the vitals panel, the stamina bubble, the marks
 * for hits, a small strip of bars and the death screen. Each builder creates its objects and
 * stores references to them in a UI component on the same page, row or canvas; the values that
 * change during play are left to those components. All vitals bars come from AddBar, which ties
 * the colour change to the threshold for scarcity, and Warning then adds a glow to a finished bar.
 * The full panel and the small strip share the same helpers, so a new colour or threshold for
 * health, thirst or hunger shows in both.
 */
#include "content/screens/NeedsHud.h"

#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/DamageUI.h"
#include "framework/UISystem/DeathUI.h"
#include "framework/UISystem/PlayerStaminaUI.h"
#include "framework/UISystem/PlayerVitalsUI.h"
#include "framework/UISystem/ReservedScreenArea.h"

namespace Velmora {
namespace {

using Engine::Colour;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Trekmont::UISystem::PlayerVitalsUI;

// AddProgress returns the inner fill, whose parent is the track. Size and dark colour belong to
// the track, while the caller gets the fill, since that is the part which has to move.
Engine::Box& AddDarkProgress(SceneObject& row, float width, float height) {
    auto& bar = Ui::AddProgress(row, "bar", 1, "accent");
    auto& track = *bar.Owner().Parent();
    track.Get<Rect>()->Sized(width, height);
    track.Get<Engine::Box>()->style.fill = Theme::GetColour("surfaceDarkEdge");
    return bar;
}

struct BarSize {
    float width, height;
    float gap = 10;  // after its icon
};

// Here scarce is a fraction of the full bar, from 0 to 1. It goes both into the gradient and into
// the bar itself, so the component works with the same limit at which the colour changes.
PlayerVitalsUI::Bar AddBar(SceneObject& place, const char* icon, Colour colour, BarSize size, float scarce = 0.25f) {
    auto& row = Ui::Row(place, icon, size.gap);
    row.Get<Rect>()->Sized(0, 26);
    PlayerVitalsUI::Bar bar;
    bar.icon = Ui::AddIcon(row, "icon", icon, 24);
    bar.fill.m_FillBar = AddDarkProgress(row, size.width, size.height);
    const Colour low = Theme::GetColour("dangerOnDark");
    // The danger colour holds from 0 up to scarce and gives way to the bar's own colour within the
    // next 0.01, which is almost a hard switch. For health, with scarce at 0.4, the danger colour
    // lasts until 0.40 and the normal one begins at 0.41. The keys must keep rising, so scarce has
    // to stay below 0.99.
    bar.fill.m_ColorGradient.keys = {{0, low}, {scarce, low}, {scarce + 0.01f, colour}};
    bar.scarce = scarce;
    return bar;
}
// Health counts as scarce at 0.4 already, earlier than the 0.25 of the other bars.
PlayerVitalsUI::Bar AddHealth(SceneObject& place, BarSize size) {
    return AddBar(place, "health", Theme::GetColour("positiveOnDark"), size, 0.4f);
}
PlayerVitalsUI::Bar AddThirst(SceneObject& place, BarSize size) {
    return AddBar(place, "drop", Colour::FromHex("#7FD8F5"), size);
}
PlayerVitalsUI::Bar AddHunger(SceneObject& place, BarSize size) {
    return AddBar(place, "food", Colour::FromHex("#FF9E66"), size);
}

// Takes the bar by value and returns it with the additions, so a call can wrap AddBar directly.
// The bar must already have its fill, because the glow is placed beside it in the same track.
PlayerVitalsUI::Bar Warning(PlayerVitalsUI::Bar bar, const char* entry) {
    bar.warning = {"General1", entry};
    auto& fill = bar.fill.m_FillBar->Owner();
    // Copying the style of the fill gives the glow the same shape; only its colour is replaced,
    // with alpha 0 so that it can't be seen until something raises it.
    auto& glow = Ui::AddBox(*fill.Parent(), "glow", bar.fill.m_FillBar->style);
    glow.style.fill = Theme::GetColour("dangerOnDark").WithAlpha(0);
    glow.easing = 0.5f;
    glow.Owner().Get<Rect>()->Fill();
    // First among its siblings, the glow lies behind the fill instead of covering it.
    glow.Owner().SetSiblingIndex(0);
    bar.glow = glow;
    return bar;
}

void AddVitals(SceneObject& page) {
    auto& panel = Ui::Column(page, "vitals", 2);
    panel.Add<Engine::Box>().style = HudBox("hud");
    // The size follows from the contents: four rows of 26, three gaps of 2 and a padding of 14
    // above and below make 104 + 6 + 28 = 138. Another bar or a different padding needs a new
    // height here. In width, 28 of padding, 24 for the icon, 10 of gap and 124 of bar make 186 of
    // the 190.
    panel.Get<Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge"), -20}).Sized(190, 138);
    panel.Get<Engine::Stack>()->Padding(14);
    panel.Add<Trekmont::UISystem::ReservedScreenArea>();
    auto& vitals = page.Add<PlayerVitalsUI>();
    constexpr float Wide = 124;
    constexpr BarSize Need{Wide, 10};
    vitals.m_HealthBar = AddHealth(panel, {Wide, 18});
    vitals.m_EnergyBar = Warning(AddBar(panel, "bolt", Theme::GetColour("accent"), Need), "Tired");
    vitals.m_ThirstBar = Warning(AddThirst(panel, Need), "Thirsty");
    vitals.m_HungerBar = Warning(AddHunger(panel, Need), "Hungry");
}

void AddStamina(SceneObject& page) {
    auto& bubble = AddBubble(page, "stamina", "hud");
    bubble.Get<Rect>()->At({0.5f, 0}, {0, 28}).Sized(0, 48);
    Ui::AddIcon(bubble, "icon", "run", 26, "accent");
    auto& stamina = page.Add<Trekmont::UISystem::PlayerStaminaUI>();
    stamina.m_StaminaBar = AddDarkProgress(bubble, 200, 12);
    stamina.m_CanvasGroup = bubble.Add<Engine::CanvasGroup>();
    // Invisible at first and no obstacle to the pointer, so the bubble can stay active while it
    // has nothing to show.
    stamina.m_CanvasGroup->alpha = 0;
    stamina.m_CanvasGroup->blocksPointer = false;
}

Engine::Image& AddMark(SceneObject& page, const char* icon) {
    auto& mark = Ui::AddIcon(page, icon, icon, 24, "dangerOnDark");
    // Alpha 0 keeps the mark unseen before the first hit. It must not take the pointer either,
    // since one of these images covers the whole page and would catch the clicks meant for what
    // lies beneath.
    mark.colour.a = 0;
    mark.takesPointer = false;
    return mark;
}

void AddHits(SceneObject& page) {
    auto& hits = page.Add<Trekmont::UISystem::DamageUI>();
    auto& edge = AddMark(page, "edge");
    edge.keepAspect = false;
    // The negative inset lets the image reach 40 beyond the page on each side. That needs
    // keepAspect off, or the picture would keep its own proportions instead of stretching.
    edge.Owner().Get<Rect>()->Fill(-40);
    hits.m_BloodScreenFader.m_Image = edge;
    hits.m_BloodScreenFader.m_MinAlpha = 0.7f;
    hits.m_BloodScreenFader.m_FadeOutSpeed = 1.5f;
    auto& mark = AddMark(page, "hit");
    mark.Owner().Get<Rect>()->Sized(96, 96);
    hits.m_DirectionalIndicatorFader.m_Image = mark;
    hits.m_DirectionalIndicatorFader.m_MinAlpha = 0.9f;
    hits.m_DirectionalIndicatorFader.m_FadeOutSpeed = 1.5f;
}

}  // namespace

void AddNeedsHud(SceneObject& page) {
    // The hits come first so that the vitals and the stamina lie over the edge image, not under
    // it.
    AddHits(page);
    AddVitals(page);
    AddStamina(page);
}

void AddNeedsSummary(SceneObject& row) {
    constexpr BarSize Small{34, 10, 5};
    // The energy bar is left unset here, so code that goes through the bars of PlayerVitalsUI
    // can't count on all four being filled.
    auto& vitals = row.Add<PlayerVitalsUI>();
    vitals.m_HealthBar = AddHealth(row, Small);
    vitals.m_ThirstBar = AddThirst(row, Small);
    vitals.m_HungerBar = AddHunger(row, Small);
    // The parent of the icon is the row of its bar, which AddBar made 0 wide. With fits the row
    // takes its width from its contents, here 24 + 5 + 34 = 63, so that the bars stand side by
    // side without overlapping.
    for (const auto* bar : {&vitals.m_HealthBar, &vitals.m_ThirstBar, &vitals.m_HungerBar})
        bar->icon->Owner().Parent()->Get<Engine::Stack>()->fits = true;
}

void AddDeathScreen(SceneObject& screen) {
    constexpr int BeforeCover = 710;
    auto& canvas = ScreenParts::AddCanvas(screen, "death", BeforeCover);
    auto& page = Ui::Column(canvas, "page", 24);
    page.Get<Rect>()->Sized(640, 350);
    page.Get<Engine::Stack>()->across = Engine::Stack::Place::Middle;
    auto& round = Ui::AddBox(page, "round", {.fill = Theme::GetColour("surfaceDark"), .radius = 56}).Owner();
    round.Get<Rect>()->Sized(112, 112);
    Ui::AddIcon(round, "heart", "heart", 60, "dangerOnDark").Owner().Get<Rect>()->Sized(60, 60);
    ScreenParts::AddText(page, "You passed out", 44);
    ScreenParts::AddText(page, "Dropped", 20);
    auto& button = ScreenParts::AddButton(page, Engine::ControlStyle::Primary, "Respawn");
    button.Owner().Get<Rect>()->Sized(300, 72);

    auto& death = canvas.Add<Trekmont::UISystem::DeathUI>();
    // The group sits on the page, so circle, texts and button fade together.
    death.page = page.Add<Engine::CanvasGroup>();
    death.m_RespawnButton = button;
    // The button's own label doubles as the time text, so whatever is written there replaces the
    // word on the button.
    death.m_RespawnTimeText = Ui::LabelOf(button);
    death.m_FadeSpawnDelay = 1;  // the player wants to go on
}

}  // namespace Velmora
