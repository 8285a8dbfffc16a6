#pragma once

#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

struct ItemInfoClass;

/// Things that houses can be furnished with, those that pay least first.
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
