#pragma once

#include <memory>

namespace Trekmont {
class PlaceableDatabase;
}

namespace Velmora {

/// How things look and where they count while they are built. The pieces themselves belong to each scene.
std::shared_ptr<Trekmont::PlaceableDatabase> MakeBuildingData();

}  // namespace Velmora
