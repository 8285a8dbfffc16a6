#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Velmora::Game {

class CargoBoxSign;
class PlaceableSignInfo;
class ProductsInfo;
class StorageBoxSign;

/// Shows on all its signs which product is there. They keep it when the last one is gone, unless the player turns its
/// design into something that doesn't belong there.
class SignController : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    std::vector<Engine::Ref<PlaceableSignInfo>> placeableSignController;
    std::vector<Engine::Ref<StorageBoxSign>> storageBoxSign;
    std::vector<Engine::Ref<CargoBoxSign>> cargoBoxSign;

    void SetSign(const ProductsInfo& product);

    /// The last product of an empty slot, which the slot itself doesn't save.
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnEnable() override;

private:
    void ShowLastProduct();
};

}  // namespace Velmora::Game
