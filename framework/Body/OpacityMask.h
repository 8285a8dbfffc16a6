#pragma once

#include <memory>
#include <vector>

namespace Engine {
class Mesh;
class Texture;
}  // namespace Engine

namespace Trekmont::BodySystem {

using OpacityMaskList = std::vector<std::shared_ptr<const Engine::Texture>>;

/// The body without the parts that are dark in a mask, by texture coordinates. Cut out once, it costs less to draw than
/// the whole body.
std::shared_ptr<const Engine::Mesh> Uncovered(const Engine::Mesh& body, const OpacityMaskList& masks);

}  // namespace Trekmont::BodySystem
