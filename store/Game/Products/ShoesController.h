#pragma once

#include <array>

#include "engine/scene/Component.h"

namespace Velmora::Game {

class PlaceableInteractInfo;
class ProductsInfo;

/// A pair of shoes in its box. On display the lid opens and the shoes come out: on a shelf only those of the first box,
/// on a mannequin without the box.
class ShoesController : public Engine::Component {
public:
    struct Shoe {
        Engine::Ref<Engine::SceneObject> object;  // moves
        Engine::Ref<Engine::SceneObject> model;   // its child; small while in the box
    };
    Engine::Ref<Engine::SceneObject> capPivot;
    Shoe leftShoes, rightShoes;

    void ShoesMoveToShoesShelf(PlaceableInteractInfo& slot);
    void ShoesMoveToShoesMannequin(PlaceableInteractInfo& slot);
    /// After a load, without moving the lid.
    void LoadShoesToShoesShelf(int productsIndex);
    void LoadShoesToMannequin();
    /// Back into the box.
    void ShoesMoveStartPos();

    void OnWake() override;

private:
    struct Place {
        Engine::Vec3 position{0};
        Engine::Vec3 euler{0};
        Engine::Vec3 scale{1};
    };
    Engine::Sequence MoveOut(Engine::Ref<PlaceableInteractInfo> slot, bool isMannequin);
    Engine::Sequence OpeningCap() const;
    /// None after a load: the furniture may still be moved to its place, and takes along only its children.
    enum class Way { None, Straight, Jump };
    /// Puts the shoes at the two points below the slot's first place.
    void PutOut(PlaceableInteractInfo& slot, Way way);

    Engine::Ref<ProductsInfo> productsInfo;
    std::array<Place, 2> start;
};

}  // namespace Velmora::Game
