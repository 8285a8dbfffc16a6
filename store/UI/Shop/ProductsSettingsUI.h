#pragma once

#include <string>
#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Dropdown;
class LongList;
}  // namespace Engine
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

class ProductFilter;
class ProductsSettingsUI_LeftPanel;

/// The page for prices: every product that can be sold, sorted by stock, with the price tag of the chosen one.
class ProductsSettingsUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<ProductsSettingsUI_LeftPanel> modelPricingUI;
    Engine::Ref<ProductFilter> filter;
    Engine::Ref<Engine::Dropdown> unitOrderDropdown;
    Engine::Ref<Engine::LongList> list;

    void ListCategories();
    /// Call it when the order or the filter has changed.
    void ListFromTop();

    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    struct Row {
        const Data::Products::ProductData* product;
        int StockCount;
        float price;
    };
    void OrderByUnit();
    void UpdateContenItem(Engine::SceneObject& object, int entry);
    void Select(const Data::Products::ProductData& product);

    std::vector<Row> unlockedDressList;
    std::string lastSelectedContenItem;  // its id
    bool isStale = false;
};

}  // namespace Velmora::Game::PC
