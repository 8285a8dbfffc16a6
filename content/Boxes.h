#pragma once

namespace Engine {
class Template;
}

/// What deliveries come in.
namespace Velmora::Boxes {

/// Closed; CardboardOpener::furnitureSpecialId tells what is inside.
extern const Engine::Template FurnitureBox;
/// Open, for the goods of one pack.
extern const Engine::Template CargoBox;

}  // namespace Velmora::Boxes
