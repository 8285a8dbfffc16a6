#pragma once

#include <array>
#include <vector>

#include "legacy/Game/Hotel/MotelData.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine
namespace Trekmont::UISystem {
class CardRow;
}

namespace Hollwick::Motel {

/// The pages of the motel's computer. Each shows the motel as it is, also while it is open.
class MotelTab : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    void OnEnable() override;

protected:
    virtual void Refresh() = 0;
};

class RoomsUI : public MotelTab {
public:
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::SceneObject> noHaveRoomText;

protected:
    void Refresh() override;
};

/// What the rooms have earned, and what is to be paid.
class ReportsUI : public MotelTab {
public:
    Engine::Ref<Engine::Label> totalIncomeValueText;
    Engine::Ref<Engine::Button> takeMoneyButton;
    Engine::Ref<Engine::LongList> invoices;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    void TakeIncomePriceButtonClick();
    void BillInvoiceButtonClick(int invoice);
};

class WorkersUI : public MotelTab {
public:
    struct Worker {
        WorkerType type;
        int price;
        Engine::Ref<Trekmont::UISystem::CardRow> row;
        Engine::Ref<Engine::Label> priceText;
    };
    std::vector<Worker> workers;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    static void HireOrDismiss(const Worker& worker);
};

class AdvertsUI : public MotelTab {
public:
    int adsPrice = 400;
    std::array<Engine::Ref<Trekmont::UISystem::CardRow>, MotelData::AdvertSlots> templates;

    void OnWake() override;

protected:
    void Refresh() override;

private:
    void AdvertiseButtonClick(int slot);
};

}  // namespace Hollwick::Motel
