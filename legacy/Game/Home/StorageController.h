#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Furniture that stands nowhere lies here.
class StorageController : public Engine::Component {
public:
    int ID = 0;  // in the profile
    std::size_t carStorageMaxCount = 0;
    std::vector<Engine::Ref<Engine::SceneObject>> carStorageBoards;  // a box for each piece; none where nobody looks in

    /// The ids, in the order in which they came.
    const std::vector<int>& Items() const { return ItemIds(); }
    bool HasRoomFor(std::size_t pieces) const { return Items().size() + pieces <= carStorageMaxCount; }
    void AddItemToCarStorage(int furnitureID);
    void RemoveFromStorage(std::size_t index);

    void OnEnable() override;

protected:
    virtual std::vector<int>& ItemIds() const;

private:
    void LoadStoragesInStart();
};

}  // namespace Hollwick
