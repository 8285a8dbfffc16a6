#pragma once

#include "store/UI/Computer/ApplicantsUI.h"

namespace Velmora::Game::Computer::UI {

/// One cashier for each register, in the order in which the registers were placed.
class CashierWorkersUI : public ApplicantsUI {
protected:
    std::vector<Post> Posts() const override;
    void Hire(const Post& post, bool isTodayFree) override;
    void Dismiss(const Post& post) override;
    bool& Rewarded(PlayerDatabase& profile) const override;
};

}  // namespace Velmora::Game::Computer::UI
