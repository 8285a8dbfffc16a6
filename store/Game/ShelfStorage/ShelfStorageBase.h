#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/ShelfStorage/PrinterItemStorageData.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game {

class PrinterModelController;

/// Shows one product on each of its spots, with a price tag. Where a name says "printer", it means any product.
class ShelfStorageBase : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    std::shared_ptr<PrinterItemStorageData> storageData;  // never null
    /// A SolidText below a spot shows the price of the product there.
    struct PrinterItemPoint {
        std::vector<Engine::Ref<Engine::SceneObject>> spawnPoints;
    } itemPoints;

    ShelfStorageBase();

    int ModelCount() const;
    bool HasItem() const { return ModelCount() > 0; }
    bool StorageIsMax() const { return storageData->GetEmptyDataIndex() < 0; }

    /// Does nothing if every spot is taken.
    virtual void SpawnItem(const std::string& specialId);
    /// Adds it only to the record. Returns its spot; -1 if all are taken.
    int AddPrinterItem(const std::string& specialId);
    void RemovePrinterItem(int index) { storageData->Remove(index); }
    /// The caller takes it over.
    PrinterModelController* RemoveSpawnedItem(int index);
    PrinterModelController* GetSpawnedITem(int index) const;

    Engine::ValueList SaveMembers() override { return {storageData}; }
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnEnable() override;

private:
    void Show(std::size_t spot);
    void SpawnItemsOnLoad();
    void OnModelPriceChanged(const Data::Products::ProductData& product);

    std::vector<Engine::Ref<PrinterModelController>> spawnedItems;  // one per spot
};

}  // namespace Velmora::Game
