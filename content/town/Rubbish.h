#pragma once

namespace Engine {
class Template;
}
namespace Hollwick {
enum class TrashType : int;
}

namespace Velmora {

/// Something that belongs in one of the recycling bins.
const Engine::Template& Rubbish(Hollwick::TrashType type);
/// The puff that is seen when it disappears.
const Engine::Template& RubbishSmoke();

}  // namespace Velmora
