#pragma once

#include <vector>

#include "legacy/Game/Devices/Device.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class RadialMenu;

/// A vending machine: the product chosen in its ring menu falls out below.
class Automat : public Device {
public:
    struct Product {
        int price;
        Engine::Ref<const Engine::Template> item;
    };
    std::vector<Product> products;  // in the order of the ring
    Engine::Ref<RadialMenu> automatWheelUI;
    Engine::Ref<Engine::SceneObject> spawvPosition;

    Automat() { m_InteractionText = {"General1", "Automat"}; }
    void OnStart() override;

protected:
    void OnOpened() override;

private:
    void BuyItem(int itemID);
};

}  // namespace Hollwick
