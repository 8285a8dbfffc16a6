#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Buildable/BuildArea.h"
#include "store/Game/Buildable/IMovedFurniture.h"

namespace Engine {
class BoxCollider;
class Material;
class Rigidbody;
}  // namespace Engine

namespace Velmora::Game {

class Carryable;
class MaterialChangerHWK;
class PlaceableColliders;

/// Something that build mode can move. While it floats, it is a red or green hologram without collisions.
class Placeable : public Engine::Component,
                  public Trekmont::ISaveableComponent,
                  public Trekmont::IResumable,
                  public IMovedFurniture {
public:
    BuildArea buildArea = BuildArea::ShopArea;
    std::shared_ptr<Engine::Material> redMaterial;
    std::shared_ptr<Engine::Material> greenMaterial;
    Trekmont::SoundPlayer placeStartSound;
    Trekmont::SoundPlayer placeSound;
    /// Each must touch something, or the object can't be placed. If that is a wall, the object turns its back to it.
    std::vector<Engine::Ref<PlaceableColliders>> requiredColliderEnter;
    /// A trigger where people stand to use it. It must stay free of walls and other furniture.
    Engine::Ref<Engine::BoxCollider> spaceBehind;
    bool gridSystem = true;  // positions snap to multiples of `gridSize`
    float gridSize = 0.05f;
    /// Takes the place and rotation of grounds with a fixed place: see BuildableGround.
    bool snapToPivotSystem = false;
    bool findInactiveBoxColliders = true;
    /// For objects whose materials change while they stand in the shop, or that goods lie on.
    bool setupMaterialChangerMaterialsOnStartMove = true;

    Engine::Ref<Carryable> carryable;  // of the same object; may be none

    Engine::Event<> OnPlaceMoveStarting;  // before anything else happens
    Engine::Event<> OnPlaceMoveStart;
    Engine::Event<> OnPlaced;
    Engine::Event<> OnPlaceCanceled;

    /// With `resetLastPosition`, the player can't put it back where it was.
    virtual void StartMove(bool resetLastPosition);
    /// Leaves build mode because the object is taken into the hands.
    virtual void PlaceableCancel();
    virtual void OnPlace();
    /// Restores physics and collisions; also after a load.
    virtual void PlaceOperation();
    virtual void ResetPlaceable();
    virtual void OnGameLoad();

    void ActiveRedHologram();
    void ActiveGreenHologram();

    /// Sets whether `reason` (a slot with products, the cashier's register) prevents carrying it. The player is then
    /// told `answer`, an entry of "VelmoraGeneralTable".
    void SetDisableCarryButtonOnPlaceableStart(const Engine::Object& reason, bool value,
                                               const char* answer = "EmptyFirst");
    /// That answer; none if it can be carried.
    const char* WhyNotCarried() const;
    bool DisableCarryButtonOnPlaceableStart() const { return WhyNotCarried() != nullptr; }
    bool CanCarry() const override;
    bool IsPackable() const override;
    bool HasLastPosition() const override { return hasLastPosition; }
    void ForgetLastPosition() { hasLastPosition = false; }
    Engine::Vec3 LastPlacedPosition() const { return lastPlacedPosition; }
    Engine::Vec3 LastPlacedEuler() const { return lastPlacedEuler; }

    bool IsPlaced() const { return isPlaced; }
    bool BuildingMoveActive() const { return buildingMoveActive; }
    /// Whether the thing that it must touch is a wall.
    bool HangsOnWalls() const;
    /// The hologram is green.
    bool CanPlace() const { return hologram == Hologram::Green; }
    const std::vector<Engine::Ref<Engine::BoxCollider>>& BoxColliders() const { return boxColliders; }

    Engine::ValueList SaveMembers() override { return {isPlaced, buildingMoveActive}; }
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(Trekmont::LoadStep step) override;
    void OnWake() override { Setup(); }

    /// Also called for what stands on a moved stand.
    void SetTouchable(bool value);
    void SetKinematic(bool value);

protected:
    /// Once, when it wakes.
    virtual void Setup();
    virtual std::vector<Engine::BoxCollider*> FindBoxColliders() const;

private:
    enum class Hologram { None, Red, Green };
    struct CarryLock {
        Engine::Ref<const Engine::Object> reason;
        const char* answer;
    };
    void Show(Hologram wanted);
    void ReturnToHands();

    std::vector<Engine::Ref<Engine::BoxCollider>> boxColliders;
    Engine::Ref<MaterialChangerHWK> materialChanger;
    Engine::Ref<Engine::Rigidbody> rigidBody;
    std::vector<CarryLock> carryLocks;
    Engine::Vec3 lastPlacedPosition{0};
    Engine::Vec3 lastPlacedEuler{0};
    Hologram hologram = Hologram::None;
    bool isPlaced = false;
    bool buildingMoveActive = false;
    bool hasLastPosition = false;
    bool loadedInMove = false;
};

}  // namespace Velmora::Game
