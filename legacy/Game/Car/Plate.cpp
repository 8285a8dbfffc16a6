#include "legacy/Game/Car/Plate.h"

#include "engine/physics/Rigidbody.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"

namespace Hollwick {
namespace {

/// A long number has smaller letters; they are centred vertically as well.
void Write(Engine::SolidText& number, const std::string& text) {
    constexpr float HalfCapital = 0.35f;
    number.SetText(text);
    auto place = number.Owner().LocalPosition();
    place.y = -HalfCapital * number.ShownSize();
    number.Owner().SetLocalPosition(place);
}

}  // namespace

void Plate::Show(const std::string& text, bool isThere) {
    Write(*numberPlateTextObject, text);
    Owner().SetActive(isThere);
}

void Plate::BreakOff() {
    constexpr float Aside = 250, High = 350, Tumbling = 4.7f, LiesAbout = 25;
    constexpr Engine::Vec3 OverTheBonnet{0, 1.4f, -0.5f};
    if (!Owner().ActiveSelf()) return;
    const auto place = Owner().PointToWorld(OverTheBonnet);  // behind the plate, as the obstacle is in front
    auto& loose = plateCarPrefab->Make(place, Owner().Rotation());
    Write(*loose.GetInChildren<Engine::SolidText>(), numberPlateTextObject->Text());
    auto& body = *loose.Get<Engine::Rigidbody>();
    body.AddForce(Owner().Right() * Aside + Engine::Up * High);
    body.SetAngularVelocity(Owner().Right() * Tumbling);  // half a turn, and it would land on its edge
    Owner().SetActive(false);
    After(LiesAbout, [gone = Engine::Ref(loose)] {
        if (gone) gone->Destroy();
    });
}

}  // namespace Hollwick
