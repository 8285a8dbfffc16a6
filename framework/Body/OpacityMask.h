#pragma once

#include <memory>
#include <vector>

namespace Engine {
class Mesh;
class Texture;
}  // namespace Engine

namespace Trekmont::BodySystem {

using OpacityMaskList = std::vector<std::shared_ptr<const Engine::Texture>>;

/// The body without what lies in the dark of a mask, by the places of the body's picture. Cut out once, it costs less
/// to draw than the whole body.
std::shared_ptr<const Engine::Mesh> Uncovered(const Engine::Mesh& body, const OpacityMaskList& masks);

}  // namespace Trekmont::BodySystem
