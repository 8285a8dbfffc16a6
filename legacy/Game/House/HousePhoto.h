#pragma once

#include <memory>
#include <vector>

namespace Engine {
class Camera;
class Texture;
}  // namespace Engine

namespace Hollwick {

class PlayerHouses;

/// Pictures of a house, for adverts and for choosing what to build: its front, or the player's own photographs.
class HousePhoto {
public:
    static std::shared_ptr<const Engine::Texture> OfModel(int houseModel);
    static std::shared_ptr<const Engine::Texture> Of(int houseNo);
    /// The newest first.
    static std::vector<std::shared_ptr<const Engine::Texture>> AllOf(int houseNo);
    /// Stores a photograph with the player's house that it shows. The last four are kept.
    static void Keep(const Engine::Texture& photo, const Engine::Camera& camera);

private:
    static std::shared_ptr<PlayerHouses> HouseBefore(const Engine::Camera& camera);
};

}  // namespace Hollwick
