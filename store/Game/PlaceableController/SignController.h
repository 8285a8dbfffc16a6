#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Velmora::Game {

class CargoBoxSign;
class PlaceableSignInfo;
class ProductsInfo;
class StorageBoxSign;

/// Shows on all its signs what lies there. They keep it when the last product is gone, unless its design becomes
/// something that doesn't belong there.
class SignController : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    std::vector<Engine::Ref<PlaceableSignInfo>> placeableSignController;
    std::vector<Engine::Ref<StorageBoxSign>> storageBoxSign;
    std::vector<Engine::Ref<CargoBoxSign>> cargoBoxSign;

    void SetSign(const ProductsInfo& product);

    /// What an empty slot held last: the slot's own record doesn't say.
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnEnable() override;

private:
    void ShowLastProduct();
};

}  // namespace Velmora::Game
