#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Holds furniture that isn't in use.
class StorageController : public Engine::Component {
public:
    int ID = 0;  // identifies it in the profile
    /// Its children are boxes, one for each piece that there is room for. Without it, the next two are authored.
    Engine::Ref<Engine::SceneObject> carboardsParent;
    std::size_t carStorageMaxCount = 0;
    std::vector<Engine::Ref<Engine::SceneObject>> carStorageBoards;  // a box per piece; none if the inside is hidden

    /// The ids, in the order in which they were added.
    const std::vector<int>& Items() const { return ItemIds(); }
    bool HasRoomFor(std::size_t pieces) const { return Items().size() + pieces <= carStorageMaxCount; }
    void AddItemToCarStorage(int furnitureID);
    void RemoveFromStorage(std::size_t index);

    void OnWake() override;
    void OnEnable() override;

protected:
    virtual std::vector<int>& ItemIds() const;

private:
    void LoadStoragesInStart();
};

}  // namespace Hollwick
