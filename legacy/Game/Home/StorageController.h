#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Furniture that stands nowhere lies here, each piece in a box of its own. There are as many places as boxes.
class StorageController : public Engine::Component {
public:
    int ID = 0;  // in the profile
    std::vector<Engine::Ref<Engine::SceneObject>> boards;

    std::size_t MaxCount() const { return boards.size(); }
    /// The ids, in the order in which they came.
    const std::vector<int>& Items() const { return ItemIds(); }
    bool IsFull() const { return Items().size() >= MaxCount(); }
    void AddItem(int furnitureID);
    void RemoveFromStorage(std::size_t index);

    void OnEnable() override;

protected:
    virtual std::vector<int>& ItemIds() const;

private:
    void ShowBoxes();
};

}  // namespace Hollwick
