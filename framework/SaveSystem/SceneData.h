#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "framework/SaveSystem/ObjectData.h"

namespace Trekmont {

/// The saved objects of a scene, in the order in which they were added, each once.
class SceneData : public Engine::Record {
public:
    std::string Name;

    const std::vector<ObjectData>& Objects() const { return objects; }
    /// Replaces what was there of the same object.
    void Add(ObjectData object);
    const ObjectData* Find(const Guid& id) const;
    void Clear();

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;

private:
    std::vector<ObjectData> objects;
    std::unordered_map<Guid, std::size_t> places;
};

}  // namespace Trekmont
