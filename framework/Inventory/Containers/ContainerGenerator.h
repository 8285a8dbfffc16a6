/*
 * Holds plain settings from which GenerateContainer makes a new, separate ItemContainer on each
 * call, so one description can serve many containers.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/Inventory/Containers/ItemContainerFlags.h"

namespace Trekmont::InventorySystem {

class ItemContainer;

/// A container as its author describes it.
struct ContainerGenerator {
    std::string m_Name;
    int m_MaxWeight = 30;
    ItemContainerFlags m_Flag = ItemContainerFlags::Storage;
    int m_Size = 1;
    // Empty admits all categories.
    std::vector<std::string> m_ValidCategories = {};
    // An item needs all of these ids.
    std::vector<int> m_RequiredProperties = {};
    std::string m_RequiredTag = {};

    std::shared_ptr<ItemContainer> GenerateContainer() const;
};

}  // namespace Trekmont::InventorySystem
