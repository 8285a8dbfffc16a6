#pragma once

#include <memory>
#include <string>

#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/ScriptableObjects/Paint/PaintAreaType.h"

namespace Engine {
class BoxCollider;
class Material;
class MeshRenderer;
}  // namespace Engine
namespace Velmora::Data::Paint {
struct PaintData;
}

namespace Velmora::Game {

/// A wall or a floor. The player can look at it while he carries the roller.
class PaintableArea : public Trekmont::Interactable, public Trekmont::ISaveableComponent {
public:
    inline static Engine::StaticEvent<PaintableArea&> OnPaintableAreaHoverStart;
    inline static Engine::StaticEvent<PaintableArea&> OnPaintableAreaHoverEnd;

    PaintAreaType paintAreaType = PaintAreaType::Wall;
    Engine::Ref<Engine::MeshRenderer> meshRenderer;  // of the same object
    int paintMaterialIndex = 0;                      // which of its materials the paint replaces
    /// It belongs to furniture, whose own collider is off while this one is on, as long as the roller is carried.
    bool isDynamicPlaceableArea = false;
    /// Active once the room belongs to the player, who may then paint it. None: it always did.
    Engine::Ref<Engine::SceneObject> inUse;

    PaintableArea();

    /// Shows what the roller would do here; none hides the text.
    void Offer(const Data::Paint::PaintData* paint);
    /// Takes the money, unless it already has that paint.
    void Painted(const Data::Paint::PaintData* paint);

    /// The name of its paint; empty until it is painted.
    const std::string& Paint() const { return currentPaintName; }
    void SetPaint(const std::string& name);

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnHoverEnd(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnEnable() override;
    Engine::ValueList SaveMembers() override { return {currentPaintName}; }
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void ActiveInteractable();
    void DisableInteractable();
    void SetPaintable(bool value);
    void LoadMaterial();
    void SetMaterial(const Data::Paint::PaintData& paint);
    bool Wears(const Data::Paint::PaintData& paint) const;

    std::string currentPaintName;
    std::shared_ptr<Engine::Material> original;
    Engine::Ref<Engine::BoxCollider> boxCollider, parentBoxCollider;
};

}  // namespace Velmora::Game
