#pragma once

#include <memory>
#include <vector>

namespace Engine {
class Camera;
class Texture;
}  // namespace Engine

namespace Hollwick {

class PlayerHouses;

/// What a house looks like, for adverts and for who builds one: from the street, or as the player photographed his own.
class HousePhoto {
public:
    static std::shared_ptr<const Engine::Texture> OfModel(int houseModel);
    static std::shared_ptr<const Engine::Texture> Of(int houseNo);
    /// The latest first.
    static std::vector<std::shared_ptr<const Engine::Texture>> AllOf(int houseNo);
    /// A photograph that shows one of the player's houses belongs to it from now on. The last four are kept.
    static void Keep(const Engine::Texture& photo, const Engine::Camera& camera);

private:
    static std::shared_ptr<PlayerHouses> HouseBefore(const Engine::Camera& camera);
};

}  // namespace Hollwick
