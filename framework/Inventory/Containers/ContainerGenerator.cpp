/*
 * Builds a container from its description, handing the settings over in the constructor's order,
 * where size comes before the flag.
 */
#include "framework/Inventory/Containers/ContainerGenerator.h"

#include "framework/Inventory/Containers/ItemContainer.h"

namespace Trekmont::InventorySystem {

std::shared_ptr<ItemContainer> ContainerGenerator::GenerateContainer() const {
    return std::make_shared<ItemContainer>(m_Name, m_MaxWeight, m_Size, m_Flag, m_ValidCategories, m_RequiredProperties,
                                           m_RequiredTag);
}

}  // namespace Trekmont::InventorySystem
