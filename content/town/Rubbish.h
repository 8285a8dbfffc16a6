#pragma once

namespace Engine {
class Template;
}
namespace Hollwick {
enum class TrashType : int;
}

namespace Velmora {

/// Something that belongs into one of the recycling bins.
const Engine::Template& Rubbish(Hollwick::TrashType type);
/// What is seen of it when it is gone.
const Engine::Template& RubbishSmoke();

}  // namespace Velmora
