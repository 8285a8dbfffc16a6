/*
 * Keeps a scene's objects in a list, with an index from id to position beside it.
 */
#include "framework/SaveSystem/SceneData.h"

#include <utility>

namespace Trekmont {

void SceneData::Add(ObjectData object) {
    // A known id keeps its position: after A, B and a newer A, the newer A stands first.
    const auto [place, isNew] = places.try_emplace(object.SceneID, objects.size());
    if (isNew) objects.push_back(std::move(object));
    else objects[place->second] = std::move(object);
}

const ObjectData* SceneData::Find(const Guid& id) const {
    const auto place = places.find(id);
    return place == places.end() ? nullptr : &objects[place->second];
}

void SceneData::Clear() {
    objects.clear();
    places.clear();
}

void SceneData::Visit(Engine::Fields& fields) { fields("Name", Name)("Objects", objects); }

void SceneData::OnLoaded() {
    // The index isn't saved, so it is built anew through Add.
    places.clear();
    for (auto& object : std::exchange(objects, {})) {
        if (!object.SceneID.IsEmpty()) Add(std::move(object));
    }
}

}  // namespace Trekmont
