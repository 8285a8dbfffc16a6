/*
 * Builds the bar at the top of the HUD: level with progress, money and gems at the left, the time
 * at the right, and three hidden bubbles for gains. Labels and the progress fill are stored in one
 * PlayerTopInfoUI on "top"; the texts start empty here.
 */
#include "content/screens/TopBarTemplate.h"

#include "content/screens/HudParts.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "store/UI/TopInfo/PlayerTopInfoUI.h"

namespace Velmora {

using Engine::Theme;
using Engine::Ui;

void AddTopBar(Engine::SceneObject& hud) {
    constexpr float Height = 52, Top = -20;
    const float edge = Theme::GetSize("space.screenEdge");
    auto& top = Ui::AddObject(hud, "top");
    top.Get<Engine::Rect>()->Fill();
    auto& coins = top.Add<Engine::AudioSource>();
    coins.clip = Engine::AudioClip::Load("money_in");
    coins.group = "Interface";
    auto& info = top.Add<UI::TopUI::PlayerTopInfoUI>();
    info.winColor = Theme::GetColour("positiveOnDark");
    info.loseColor = Theme::GetColour("dangerOnDark");
    auto& shown = Ui::AddObject(top, "shown");
    // Holds all that is drawn. The sound source and the info component stay on its parent, so
    // switching this off does not stop them.
    shown.Get<Engine::Rect>()->Fill();

    // Behind the bar, from where they rise.
    auto& gains = Ui::AddObject(shown, "experience");
    gains.Get<Engine::Rect>()->At({0, 1}, {edge + 63, Top}).Sized(0, 0);
    for (int i = 0; i < 3; ++i) {
        auto& bubble = AddBubble(gains, "gain", "hud");
        auto& row = *bubble.Get<Engine::Stack>();
        row.left = row.right = 8;
        bubble.Get<Engine::Rect>()->At({0, 1}).Sized(0, 23);
        bubble.Get<Engine::Box>()->style.radius = 9;
        bubble.Add<Engine::CanvasGroup>().blocksPointer = false;
        // All three share one place and have no text yet, so they start hidden.
        bubble.SetActive(false);
        info.addedSkillPointAnimTexts.push_back(Ui::AddLabel(bubble, "text", "", 15));
    }

    auto& left = Ui::Row(shown, "balance", 10);
    left.Get<Engine::Rect>()->At({0, 1}, {edge, Top}).Sized(600, Height);
    // Returns the label, not the bubble; callers reach the bubble as the parent of the label's
    // owner, so the label must stay its direct child. An empty icon name leaves the icon out.
    const auto add = [&](const char* name, const char* icon, const char* tint, Engine::SceneObject& parent) {
        auto& bubble = AddBubble(parent, name, "hud");
        bubble.Get<Engine::Rect>()->Sized(0, Height);
        if (*icon) Ui::AddIcon(bubble, "icon", icon, 26, tint);
        return Engine::Ref(Ui::AddLabel(bubble, "text", "", 20, "textOnDark"));
    };
    info.levelText = add("level", "", "", left);
    auto& level = *info.levelText->Owner().Parent();
    level.Get<Engine::Stack>()->left = 16;
    level.Get<Engine::Stack>()->right = 16;
    auto& progress = Ui::AddProgress(level, "progress", 0, "accent");
    // AddProgress returns the fill, so the size goes on the track, which is its parent.
    progress.Owner().Parent()->Get<Engine::Rect>()->Sized(96, 10);
    info.levelFillImage = progress;
    info.priceText = add("money", "coin", "accent", left);
    info.priceText->colour = Theme::GetColour("positiveOnDark");
    info.totalGemText = add("gems", "gem", "gem", left);

    info.timeText = add("time", "clock", "textOnDarkMuted", shown);
    // Keeps the right corner free: the time ends 66 further in than the screen edge.
    constexpr float PauseButton = 56 + 10;
    info.timeText->Owner().Parent()->Get<Engine::Rect>()->At({1, 1}, {-edge - PauseButton, Top}).Sized(0, Height);
}

}  // namespace Velmora
