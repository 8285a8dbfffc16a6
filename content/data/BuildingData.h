#pragma once

#include <memory>

namespace Trekmont {
class PlaceableDatabase;
}

namespace Velmora {

/// How pieces look while they are built, and which layers count. The pieces themselves belong to each scene.
std::shared_ptr<Trekmont::PlaceableDatabase> MakeBuildingData();

}  // namespace Velmora
