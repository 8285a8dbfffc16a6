/*
 * Shows the posts as cards on which workers are hired, dismissed or won with a video. UpdateUI
 * fetches the posts, picks the entries to point out and sets the length of the list; Fill then
 * draws each card from that state. Hiring, dismissing and a new level all end in UpdateUI, since
 * next and offered are positions in the current posts and mean nothing for other ones. A dismissal
 * takes two steps: the question keeps the post in asked, and DismissAsked carries it out.
 */
#include "store/UI/Computer/ApplicantsUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/PanelUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Workers/WorkerData.h"
#include "store/UI/Computer/WorkersUI_Template.h"
#include "store/UI/RewardedOffer.h"

namespace Velmora::Game::Computer::UI {

using Engine::Wording;

void ApplicantsUI::OnWake() {
    list->fill = [this](Engine::SceneObject& card, int entry) { Fill(card, entry); };
}

void ApplicantsUI::OnEnable() { WhileEnabled(PlayerDatabase::Instance()->OnLevelUp, this, &ApplicantsUI::UpdateUI); }

void ApplicantsUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    dismissQuestion->ResetToDefault();  // the player may have left without answering
    UpdateUI();
}

// The unlock level itself is enough: a worker of level 5 is available at level 5.
bool ApplicantsUI::NeedsLevel(const Post& post) { return PlayerDatabase::Instance()->level < post.worker->unlockLevel; }

void ApplicantsUI::UpdateUI() {
    posts = Posts();
    const auto isLocked = [](const Post& post) { return !post.isTaken && NeedsLevel(post); };
    const auto indexOf = [&](auto fits) {
        const auto found = std::ranges::find_if(posts, fits);
        return found == posts.end() ? -1 : static_cast<int>(found - posts.begin());
    };
    // The first free post within the player's level, or -1, which matches no card.
    next = indexOf([&](const Post& post) { return !post.isTaken && !isLocked(post); });
    const auto isWorthAVideo = [&](const Post& post) { return isLocked(post) && CanAfford(post); };
    // An offer needs a free post that is locked only by its level and that the player can afford,
    // and a reward that hasn't been used yet.
    const bool hasOffer = std::ranges::any_of(posts, isWorthAVideo) && !Rewarded(*PlayerDatabase::Instance());
    // The offer goes to the first free post, locked or not. If post 0 is taken, 1 is free and
    // within the level, and 2 is locked but affordable, both next and offered are 1.
    offered = hasOffer ? indexOf([](const Post& post) { return !post.isTaken; }) : -1;
    list->SetCount(posts.size());
}

void ApplicantsUI::Fill(Engine::SceneObject& object, int entry) {
    using enum WorkersUI_Template::State;
    const auto& post = posts[static_cast<std::size_t>(entry)];
    auto& card = *object.Get<WorkersUI_Template>();
    // Taken is tested before the level, so somebody hired with a video shows as active even while
    // his level is still out of reach.
    card.Show(entry, *post.worker, post.isTaken ? Active : NeedsLevel(post) ? Locked : Passive);
    card.hireButton->style = entry == next ? Engine::ControlStyle::Primary : Engine::ControlStyle::Plain;
    card.adFreeHireButton->Owner().SetActive(entry == offered);
    const auto bind = [this](Engine::Button& button, auto effect) { button.OnClick.Set(this, effect); };
    // The handlers hold copies of the post, because UpdateUI, which they lead to, replaces the
    // list that the reference points into.
    bind(*card.hireButton, [this, post] { HireButtonClick(post); });
    bind(*card.dismissalButton, [this, post] { OnDismissalButtonClick(post); });
    bind(*card.adFreeHireButton, [this, post] { RewardedShow(post); });
}

void ApplicantsUI::HireButtonClick(const Post& post) {
    Hire(post, false);
    UpdateUI();
}

/// Somebody hired with today's video can't be hired that way again before tomorrow.
void ApplicantsUI::OnDismissalButtonClick(const Post& post) {
    asked = post;
    // Finds posts that would need a video: free ones above the player's level, and the one asked
    // about, which is still taken but would be free after the dismissal.
    const auto waits = [&](const Post& other) {
        return NeedsLevel(other) && (!other.isTaken || other.worker == post.worker);
    };
    const bool isOfferSpent = Rewarded(*PlayerDatabase::Instance()) && std::ranges::any_of(posts, waits);
    const Wording text("Menu", "Dismiss text");
    dismissText->SetText(isOfferSpent ? text + " " + Wording("Menu", "Free again tomorrow") : text);
    dismissQuestion->Show(true);
}

void ApplicantsUI::DismissAsked() {
    Dismiss(asked);
    UpdateUI();
}

void ApplicantsUI::RewardedShow(Post post) {
    const auto name = Wording("StaffNames", post.worker->name).Read();
    // Nobody is hired yet: that is left to give, which has its own copy of the post in case the
    // list is rebuilt in the meantime.
    Velmora::UI::RewardedOffer::Start(*this, {.reward = name, .give = [this, post] { FreeHirePerson(post); }});
}

void ApplicantsUI::FreeHirePerson(const Post& post) {
    // Set before UpdateUI, which would otherwise offer another video at once.
    Rewarded(*PlayerDatabase::Instance()) = true;
    Hire(post, true);
    UpdateUI();
}

}  // namespace Velmora::Game::Computer::UI
