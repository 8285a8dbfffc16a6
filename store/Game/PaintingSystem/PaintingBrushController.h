#pragma once

#include "store/Game/Furniture/FurnitureInteract.h"

namespace Engine {
class MeshRenderer;
}
namespace Velmora::Data::Paint {
struct PaintData;
}

namespace Velmora::Game {

class PaintableArea;

/// The roller: paints what the player looks at with the paints that he chose in the paint store. It is put back beside
/// the computer every morning, and after each load.
class PaintingBrushController : public FurnitureInteract {
public:
    using Paint = const Data::Paint::PaintData*;
    inline static Engine::StaticEvent<PaintingBrushController&> PaintBrushPositionResetEvent;

    Engine::Ref<Engine::MeshRenderer> sleeve;  // shows the paint

    PaintingBrushController() { carryOnInteract = true; }

    void SetSelectedPaints(Paint wall, Paint ground);
    void ResetPaintBrushPosition();

    void OnInteractSecondButton(Trekmont::ICharacter& character) override;
    void OnEnable() override;

private:
    void StartHover(PaintableArea& area);
    void EndHover(PaintableArea& area);
    bool CanPaint() const;
    void PaintButtonClick();
    void OpenPaintStoreButtonClick();
    Paint PaintFor(const PaintableArea& area) const;
    void Dip(Paint paint);

    Paint selectedWallPaint = nullptr, selectedGroundPaint = nullptr;
    Engine::Ref<PaintableArea> paintableArea;
    float lastKeyDownTime = -1;
    float lastSendMessageTime = -1;
};

}  // namespace Velmora::Game
