#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Label;
class LongList;
}  // namespace Engine
namespace Trekmont::UISystem {
class PanelUI;
}
namespace Velmora::Data {
struct WorkerData;
}
namespace Velmora::Game {
class CashierController;
class PlayerDatabase;
}  // namespace Velmora::Game

namespace Velmora::Game::Computer::UI {

/// A page of employees and applicants. Some require a higher level; once a day, the player can hire the next applicant
/// anyway by watching a video, with the first day's wage for free.
class ApplicantsUI : public ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Trekmont::UISystem::PanelUI> dismissQuestion;
    Engine::Ref<Engine::Label> dismissText;  // the text of the question

    /// The player has said yes.
    void DismissAsked();

    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;

protected:
    struct Post {
        const Data::WorkerData* worker;
        bool isTaken;
        Engine::Ref<CashierController> cashier;  // only for cashiers
    };
    virtual std::vector<Post> Posts() const = 0;
    /// With `isTodayFree`, the first day costs nothing.
    virtual void Hire(const Post& post, bool isTodayFree) = 0;
    virtual void Dismiss(const Post& post) = 0;
    /// The video is only offered for people whom the player can pay tomorrow.
    virtual bool CanAfford(const Post& /*post*/) const { return true; }
    /// Whether today's video was watched.
    virtual bool& Rewarded(PlayerDatabase& profile) const = 0;

private:
    void UpdateUI();
    void Fill(Engine::SceneObject& card, int entry);
    static bool NeedsLevel(const Post& post);
    void HireButtonClick(const Post& post);
    void OnDismissalButtonClick(const Post& post);
    void RewardedShow(Post post);
    /// His first day is free.
    void FreeHirePerson(const Post& post);

    std::vector<Post> posts;
    Post asked{};   // the person in the question
    int next = -1;  // the first one who can be hired
    int offered = -1;
};

}  // namespace Velmora::Game::Computer::UI
