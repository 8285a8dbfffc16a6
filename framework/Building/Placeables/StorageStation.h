/*
 * Describes a store of items that is opened and closed through virtual methods, each raising an
 * event and playing a sound, and that is saved as a whole container.
 */
#pragma once

#include <vector>

#include "framework/Audio/SoundPlayer.h"
#include "framework/Interaction/Interactable.h"
#include "framework/Inventory/IExternalContainer.h"
#include "framework/Inventory/Items/ItemGenerator.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont {

/// A crate. The player opens it beside his backpack, with its description as the title.
class StorageStation : public Interactable, public IExternalContainer, public ISaveableComponent {
public:
    // This and the initial items count only for a new container; a loaded one comes as it was
    // saved.
    int m_StorageSpots = 10;
    std::vector<InventorySystem::ItemGenerator> m_InitialItems;
    bool m_CanAddItems = true;  // by the player
    bool m_CanRemoveItems = true;
    SoundPlayer m_OpenSound;
    SoundPlayer m_CloseSound;
    Engine::Event<> m_OnOpenCallback;
    Engine::Event<> m_OnCloseCallback;

    // Null until OnStart or a load has run. A later load puts another container in its place, so
    // ask again instead of keeping the pointer.
    const std::shared_ptr<InventorySystem::ItemContainer>& ItemContainer() const override { return m_ItemContainer; }
    virtual void OpenStation();
    virtual void CloseStation();

    void OnStart() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    virtual void GenerateContainer();

private:
    void ApplySettings();

    std::shared_ptr<InventorySystem::ItemContainer> m_ItemContainer;
};

}  // namespace Trekmont
