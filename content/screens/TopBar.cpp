/*
 * Builds the bar at the top of the view in two forms, one with level and gems, the other with day
 * and bedtime. Both start with AddInfo, which makes the info component and a "shown" child, and
 * both then add the gains before the row of figures. Each figure is a label inside a bubble, and
 * the info component gets the labels to fill. Callers reach the bubble as the label's parent.
 */
#include "content/screens/TopBar.h"

#include <string>

#include "content/screens/HudParts.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "store/UI/HidesWithHud.h"
#include "store/UI/KeyboardUI/ShiftsForEscapeKey.h"
#include "store/UI/TopInfo/TopInfoUI.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Trekmont::UISystem::ReservedScreenArea;

namespace {

// Top is negative because it is measured downwards from the upper edge. The height ends the
// bubbles at TopBarFoot, so a foot at 72 would make them 52 high.
constexpr float Top = -20, Height = TopBarFoot + Top;

/// Its first child has what it shows.
template <class Info>
Info& AddInfo(SceneObject& hud) {
    // This object carries the info and its sound and fills the view, while the parts that are seen
    // go into a child of their own.
    auto& top = Ui::AddObject(hud, "top");
    top.Get<Engine::Rect>()->Fill();
    auto& coins = top.Add<Engine::AudioSource>();
    coins.clip = Engine::AudioClip::Load("money_in");
    coins.group = "Interface";
    auto& info = top.Add<Info>();
    auto& shown = Ui::AddObject(top, "shown");
    shown.template Get<Engine::Rect>()->Across(1, TopBarFoot);
    shown.template Add<ReservedScreenArea>();
    return info;
}

SceneObject& AddRow(SceneObject& shown) {
    auto& left = Ui::Row(shown, "balance", 10);
    left.Get<Engine::Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge"), Top}).Sized(600, Height);
    return left;
}

Engine::Label& AddFigure(SceneObject& parent, const char* name, const char* icon, const char* tint) {
    auto& bubble = AddBubble(parent, name, "hud");
    bubble.Get<Engine::Rect>()->Sized(0, Height);
    // An empty name gives a bubble with text alone.
    if (*icon) Ui::AddIcon(bubble, "icon", icon, 26, tint);
    return Ui::AddLabel(bubble, "text", "", 20, "textOnDark");
}

void AddMoney(SceneObject& row, UI::TopUI::BaseTopInfoUI& info) {
    info.priceText = AddFigure(row, "money", "coin", "accent");
    // AddFigure gives every text the same colour, so the money's own has to be set afterwards.
    info.priceText->colour = Theme::GetColour("positiveOnDark");
}

/// Experience gains. They rise from behind the bar, so they come before it. Their room is kept, because they often come
/// just as somebody complains.
void AddGains(SceneObject& shown, UI::TopUI::BaseTopInfoUI& info) {
    auto& gains = Ui::AddObject(shown, "experience");
    gains.Get<Engine::Rect>()->At({0, 1}, {Theme::GetSize("space.screenEdge") + 63, Top}).Sized(111, 88);
    gains.Add<ReservedScreenArea>();
    // Three bubbles are kept ready and inactive, so up to three gains can be shown at once without
    // making new ones.
    for (int i = 0; i < 3; ++i) {
        auto& bubble = AddBubble(gains, "gain", "hud");
        auto& row = *bubble.Get<Engine::Stack>();
        row.left = row.right = 8;
        bubble.Get<Engine::Rect>()->At({0, 1}).Sized(0, 23);
        bubble.Get<Engine::Box>()->style.radius = 9;
        // They pass over other parts of the view and must not catch clicks there.
        bubble.Add<Engine::CanvasGroup>().blocksPointer = false;
        bubble.SetActive(false);
        info.addedSkillPointAnimTexts.push_back(Ui::AddLabel(bubble, "text", "", 15));
        Ui::AddLabel(bubble, "reason", "", 15, "textOnDark");
    }
}

}  // namespace

void AddTopBar(SceneObject& hud) {
    const float edge = Theme::GetSize("space.screenEdge");
    auto& info = AddInfo<UI::TopUI::PlayerTopInfoUI>(hud);
    // Counts on "shown" being the first child that AddInfo adds.
    auto& shown = info.Owner().Child(0);

    AddGains(shown, info);
    auto& left = AddRow(shown);
    info.levelText = AddFigure(left, "level", "", "");
    auto& level = *info.levelText->Owner().Parent();
    level.Get<Engine::Stack>()->left = 16;
    level.Get<Engine::Stack>()->right = 16;
    auto& progress = Ui::AddProgress(level, "progress", 0, "accent");
    // The returned part is the moving one; its parent is the track that gets the size.
    progress.Owner().Parent()->Get<Engine::Rect>()->Sized(96, 10);
    info.levelFillImage = progress;
    AddMoney(left, info);
    info.totalGemText = AddFigure(left, "gems", "gem", "gem");

    info.timeText = AddFigure(shown, "time", "clock", "textOnDarkMuted");
    constexpr float PauseButton = 56 + 10;
    // Anchored at the right, the clock ends 66 before the margin, which leaves the pause button
    // its 56 and a gap of 10.
    info.timeText->Owner().Parent()->Get<Engine::Rect>()->At({1, 1}, {-edge - PauseButton, Top}).Sized(0, Height);
    info.timeText->Owner().Parent()->Add<ShiftsForEscapeKey>();
}

void AddTownTopBar(SceneObject& hud) {
    auto& info = AddInfo<UI::TopUI::TopInfoUI>(hud);
    AddGains(info.Owner().Child(0), info);
    auto& left = AddRow(info.Owner().Child(0));
    AddMoney(left, info);
    info.currentDayText = AddFigure(left, "time", "clock", "textOnDarkMuted");
    auto& clock = *info.currentDayText->Owner().Parent();
    clock.Add<UI::HidesWithHud>();
    // The hour stands in the same bubble as the day, so both hide together with timeParent.
    info.timeText = Ui::AddLabel(clock, "hour", "", 20, "textOnDarkMuted");
    info.timeParent = clock;
    auto& bedtime = AddFigure(left, "bedtime", "bed", "textOnDarkMuted");
    bedtime.SetText({"General", "Time for bed"});
    // Holds the whole bubble and not just a text, so that icon, wording and countdown appear and
    // go as one. It must be set before the countdown is added to it.
    info.dayEndText = *bedtime.Owner().Parent();
    auto& rest = Ui::AddLabel(*info.dayEndText, "rest", "", 20, "textOnDarkMuted");
    // The handler keeps a reference to the label and must not be called after the label is gone.
    Hollwick::ShopHours::OnSecondLeft.Add(&rest, [&rest](int seconds) {
        // Minutes are shown as they are and seconds with two digits, so 125 becomes 2:05 and 59
        // becomes 0:59.
        rest.SetText(std::to_string(seconds / 60) + ":" + Engine::FormatNumber(seconds % 60, "00"));
    });
    info.dayEndText->Add<UI::HidesWithHud>();
}

}  // namespace Velmora
