#pragma once

#include <memory>

namespace Engine {
class Texture;
}

namespace Hollwick {

/// What a house looks like from the street, for adverts and for who builds one.
class HousePhoto {
public:
    static std::shared_ptr<const Engine::Texture> OfModel(int houseModel);
    static std::shared_ptr<const Engine::Texture> Of(int houseNo);
};

}  // namespace Hollwick
