#pragma once

#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

struct ItemInfoClass;

/// Things to furnish houses with, those that earn least first.
class ItemsUIParent : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;  // of ItemPercentSlots

    void OpenUI() override;
    void OnWake() override;

private:
    void SpawnSlotItems();

    std::vector<const ItemInfoClass*> items;
};

}  // namespace Hollwick
