#include "store/UI/ProductPaint/RotateSlider.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "store/Game/ProductPaint/PaintingHand.h"

namespace Velmora::Game::ProductPaint::UI {

void RotateSlider::OnWake() {
    slider->OnChanged.Add(&*hand, &PaintingHand::TurnTo);
    hand->OnTurned.Add(&*slider, &Engine::Slider::SetQuietly);
    slider->SetQuietly(hand->Turned());  // the first model is turned before the studio is shown
    front->OnClick.Add(&*hand, [hand = hand] { hand->TurnTo(0); });
}

}  // namespace Velmora::Game::ProductPaint::UI
