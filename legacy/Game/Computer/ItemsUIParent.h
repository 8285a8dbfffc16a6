#pragma once

#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Image;
class Label;
class LongList;
}  // namespace Engine

namespace Hollwick {

struct ItemInfoClass;

/// What a thing for the home costs, and how much of that it brings in a day.
class ItemPercentSlot : public Engine::Component {
public:
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::Label> itemName, itemDescription, itemPercent, itemPricesText;

    void Show(const ItemInfoClass& item) const;
};

/// Things that houses can be furnished with, those that pay least first.
class ItemsUIParent : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;  // of ItemPercentSlots

    void OpenUI() override;
    void OnWake() override;

private:
    std::vector<const ItemInfoClass*> items;
};

}  // namespace Hollwick
