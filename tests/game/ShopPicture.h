/*
 * Walks through the scenes and turns each mesh that is shown, and each light, into a Thing: a text
 * key with a position, a rotation and a size. The constructor fills the list through the recursive
 * Look, which asks IsLeftOut before it goes into an object and Describe for the part of the key
 * that tells meshes and materials apart. CancelOut then strikes out the pairs of two such lists,
 * so that what remains in them is the difference. Things hold copies, so a picture can be compared
 * after its scene has changed or gone.
 */
#pragma once

#include <algorithm>
#include <cmath>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/physics/Rigidbody.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "framework/Movement/Walker.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/World/Daylight.h"
#include "framework/_Core/Player.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Cargo/Truck.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Music/Speaker.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/OfficeLightActivator.h"
#include "store/Game/PaintingSystem/PaintingBrushController.h"
#include "store/Game/PlaceableController/ProductsHandlerInfo.h"
#include "store/Game/PlaceableController/StoredGoods.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora {

/// All that can be seen in a scene except people, their shopping, and screens: each model with its place, its form and
/// its colours.
class ShopPicture {
public:
    struct Thing {
        // The path from the root object, a colon, and then the look of the mesh or the word
        // "light".
        std::string what;
        Engine::Vec3 place{0};
        Engine::Quat turn = Engine::NoRotation;
        Engine::Vec3 size{1};
        bool isGoods = false;  // these change: customers return things to displays, and deliveries come
        bool isLoose = false;  // goods on the floor, and curtains

        // Cuts at the first colon, so it relies on object names without one. The view points into
        // `what` and must not outlive this Thing.
        std::string_view Path() const { return std::string_view(what).substr(0, what.find(':')); }
        /// Loose things may slip, and what only just kept its balance may fall.
        bool StandsAs(const Thing& other, bool slips = false) const {
            constexpr float Near = 0.03f, Slip = 2.5f;
            if (what != other.what) return false;
            if (slips && isLoose) return std::hypot(place.x - other.place.x, place.z - other.place.z) < Slip;
            // A quaternion and its negative are the same rotation, hence the absolute value. 0.999
            // is the cosine of half the angle, so about 5 degrees are tolerated.
            return glm::distance(place, other.place) < Near && std::abs(glm::dot(turn, other.turn)) > 0.999f &&
                   glm::distance(size, other.size) < 0.02f;
        }
    };
    std::vector<Thing> things;

    // An object whose GUID is in `without` is left out together with all its children.
    explicit ShopPicture(const std::set<Trekmont::Guid>& without) {
        for (const auto* scene : Engine::Scenes::All())
            for (const auto& root : scene->Roots()) Look(*root, root->name, without);
    }

    /// Takes out what is the same in both.
    static void CancelOut(std::vector<Thing>& left, std::vector<Thing>& right) {
        // The strict round comes first, so that a loose thing that stayed in place finds its own
        // twin before one that slipped can take it.
        for (const bool slips : {false, true}) {
            std::erase_if(left, [&](const Thing& thing) {
                const auto twin =
                    std::ranges::find_if(right, [&](const Thing& other) { return thing.StandsAs(other, slips); });
                if (twin == right.end()) return false;
                // A twin is used up by its match, so numbers count too: of three equal things on
                // the left and two on the right, one stays on the left.
                right.erase(twin);
                return true;
            });
        }
    }

private:
    static bool IsLeftOut(const Engine::SceneObject& object, const std::set<Trekmont::Guid>& without) {
        if (!object.ActiveSelf() || object.IsBeingDestroyed()) return true;
        if (object.Get<Engine::Canvas>() || object.Get<Trekmont::Walker>() || object.Get<Trekmont::Player>())
            return true;
        if (object.Get<Game::ProductsHandlerInfo>() || object.Get<Game::Cargo::Truck>()) return true;
        if (object.Get<Game::PaintingBrushController>()) return true;  // it returns to its place beside the computer
        if (object.Get<Trekmont::WorldManagement::Daylight>() || object.Get<Game::OfficeLightActivator>())
            return true;                             // they follow the clock
        if (object.name == "hologram") return true;  // shows where held things would be put
        const auto* saveable = object.Get<Trekmont::SaveableObject>();
        if (saveable && without.contains(saveable->GetGuid())) return true;
        const auto* cashier = object.GetInParents<Game::CashierController>();
        return cashier && (cashier->itemDropStartPoint == &object || cashier->shoppingBagParent == &object ||
                           cashier->customerStopPointsParent == &object);
    }

    static std::string Describe(const Engine::MeshRenderer& renderer) {
        std::string look = renderer.mesh->name;
        // A missing material still adds its space, so the number of material slots is part of the
        // key.
        for (const auto& material : renderer.SharedMaterials()) {
            look += " ";
            if (!material) continue;
            look += material->name;
            // Folds each colour into one number. The different weights tell channels apart: pure
            // red gives 700, pure blue 300 and white 1500.
            for (const auto& colour : {material->slots[0], material->slots[1], material->tint})
                look += "," + std::to_string(std::lround((colour.r * 7 + colour.g * 5 + colour.b * 3) * 100));
        }
        return look;
    }

    void Look(const Engine::SceneObject& object, const std::string& path, const std::set<Trekmont::Guid>& without) {
        if (IsLeftOut(object, without)) return;
        const auto* renderer = object.Get<Engine::MeshRenderer>();
        if (renderer && renderer->Enabled() && renderer->mesh) {
            // Pieces below a FittingRoomAsk don't count as goods, whatever else is above them.
            const bool isGoods =
                !object.GetInParents<Game::FittingRoomAsk>() &&
                (object.GetInParents<Game::ProductsInfo>() || object.GetInParents<Game::StoredGoods>() ||
                 object.GetInParents<Game::Cargo::ProductCargoBox>());
            const auto* body = object.GetInParents<Engine::Rigidbody>();
            const auto* room = object.GetInParents<Game::FittingRoom>();
            // A room without a skinned curtain must have a door, as that is dereferenced instead.
            const bool isCurtain = room && object.IsBelow(room->curtainSkinned ? *room->curtainSkinned : *room->door);
            // A body counts as loose when physics can move it: neither kinematic nor frozen in all
            // directions.
            const bool isLoose =
                isCurtain || (body && !body->IsKinematic() && body->Constraints() != Engine::FreezeAll);
            // The size of such a thing changes from moment to moment, so a fixed 1 is noted
            // instead.
            const bool pulses = object.GetInParents<Game::Speaker>() != nullptr;  // with the music
            things.push_back({path + ": " + Describe(*renderer), object.Position(), object.Rotation(),
                              pulses ? Engine::Vec3(1) : object.WorldScale(), isGoods, isLoose});
        }
        // Turn and size keep their defaults, so lights are compared by path and place. An object
        // with both a mesh and a light gives two things.
        if (object.Get<Engine::Light>()) things.push_back({path + ": light", object.Position()});
        for (std::size_t i = 0; i < object.ChildCount(); ++i)
            Look(object.Child(i), path + "/" + object.Child(i).name, without);
    }
};

}  // namespace Velmora
