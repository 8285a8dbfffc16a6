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

/// A page of people who work here or would like to. Some wait until the player's level is high enough; once a day he
/// can have the next one anyway for watching a video, with the first day's wage as a present.
class ApplicantsUI : public ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Trekmont::UISystem::PanelUI> dismissQuestion;
    Engine::Ref<Engine::Label> dismissText;  // in the question

    /// The player has said yes.
    void DismissAsked();

    void OpenUI() override;
    void OnWake() override;

protected:
    struct Post {
        const Data::WorkerData* worker;
        bool isTaken;
        Engine::Ref<CashierController> cashier;  // of cashiers
    };
    virtual std::vector<Post> Posts() const = 0;
    /// Today's wage may be a present.
    virtual void Hire(const Post& post, bool isTodayFree) = 0;
    virtual void Dismiss(const Post& post) = 0;
    /// Only who can be paid tomorrow is worth a video today.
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
    /// Today he works for nothing.
    void FreeHirePerson(const Post& post);

    std::vector<Post> posts;
    Post asked{};   // about whom the question is
    int next = -1;  // the first who can be hired
    int offered = -1;
};

}  // namespace Velmora::Game::Computer::UI
