/*
 * Runs the time that the player spends at the computer, and finds a place for the paint roller
 * near it. OnInteract switches to the computer's camera, takes the focus and raises
 * computerScreenEnter; CloseComputerScreen ends this when computerScreenExit is raised. Between
 * the two, `interacted` is true. The roller is handled separately, whenever its reset event
 * arrives while this component is enabled.
 */
#include "store/UI/Computer/ComputerController.h"

#include <algorithm>

#include "AdsNetwork/AdsInitializer.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PaintingSystem/PaintingBrushController.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/Utility/EventManager.h"

namespace Velmora::Game::Computer {

using Engine::Vec3;

ComputerController::ComputerController() { hasSecondButton = true; }

void ComputerController::OnWake() { placeable = Owner().Get<Placeable>(); }

void ComputerController::OnEnable() {
    KeyedInteractable::OnEnable();
    WhileEnabled(EventManager::computerScreenExit, this, &ComputerController::CloseComputerScreen);
    WhileEnabled(PaintingBrushController::PaintBrushPositionResetEvent, this, &ComputerController::TakeBack);
}

void ComputerController::OnStart() {
    Interactable::OnStart();
    SetInteractionText({"VelmoraGeneralTable", "Use"});
    m_InteractionTextSecondButton = {"General", "Carry"};
}

void ComputerController::TakeBack(PaintingBrushController& brush) {
    if (paintBrushSpawnPosition) brush.Owner().SetPose(FindPlaceFor(brush.Owner()), Engine::NoRotation);
}

/// On one side of the desk or the other, in front of it, or else where lost things come back.
Vec3 ComputerController::FindPlaceFor(const Engine::SceneObject& roller) const {
    using namespace Engine::Layers;
    // The ground and whatever is on the other three layers don't count as obstacles.
    constexpr auto Solid = Engine::RaycastLayers & ~Engine::MaskOf(Ground, Player, People, Display);
    constexpr Vec3 Middle{0.02f, 0.08f, 0.15f}, Half{0.14f, 0.03f, 0.18f};  // of the roller; over rugs
    const Vec3 eye = Owner().PointToWorld({0, 1.6f, 0}), beside = paintBrushSpawnPosition->LocalPosition();
    const auto isFree = [&](Vec3 place) {
        // The view from 1.6 above the desk to the middle of the roller must not cross a wall, or
        // the roller could land in the next room.
        const Vec3 way = place + Middle - eye;
        if (Engine::Physics::Raycast(eye, Engine::Normalized(way), glm::length(way), Engine::MaskOf(Wall)))
            return false;
        const auto there = Engine::Physics::OverlapBox(place + Middle, Half, Engine::NoRotation, Solid);
        // The roller may already be lying here, so its own colliders don't make the place
        // occupied.
        return std::ranges::all_of(there, [&](const auto* thing) { return &thing->Owner().Root() == &roller; });
    };
    // Tries nine places: the usual side, its mirror image, then the middle, each at three
    // distances along the desk's z axis. If `beside` has an x of 1.2, the sides are at 1.2, -1.2
    // and 0.
    for (const float side : {1.0f, -1.0f, 0.0f}) {
        for (const float ahead : {0.0f, 0.4f, 0.8f}) {
            const Vec3 place = Owner().PointToWorld(beside * Vec3(side, 1, 1) + Vec3(0, 0, ahead));
            if (isFree(place)) return place;
        }
    }
    // Reached when none of the nine places is free. Without a shop, the roller goes to its usual
    // position even though that is occupied.
    const auto* shop = VelmoraController::Instance.Get();
    return shop ? shop->itemSpawnPoint->Position() : paintBrushSpawnPosition->Position();
}

void ComputerController::OnInteract(Trekmont::ICharacter& character) {
    constexpr float SittingDown = 0.3f;
    Interactable::OnInteract(character);
    interacted = true;
    SetInteractionEnabled(false);
    if (outlinableZumo) outlinableZumo->DisableOutline();
    computerCam->SetActive(true);
    // If the player leaves during this delay, CloseComputerScreen has already cleared
    // `interacted`, and the screen must stay hidden.
    AfterReal(SittingDown, [this] {
        if (interacted) computerUI->SetActive(true);
    });
    focus = Trekmont::Focus::Take(Inputs::PlayerActionType::Pause, {.hud = true, .topBar = true}, [this] { GoBack(); });
    EventManager::computerScreenEnter();
}

void ComputerController::OnInteractSecondButton(Trekmont::ICharacter& character) {
    Interactable::OnInteractSecondButton(character);
    placeable->StartMove(false);
}

/// He may get up before the screen has opened.
void ComputerController::GoBack() {
    // A visible screen decides for itself, as it may refuse while an editor is open. Otherwise the
    // event alone is enough to reach CloseComputerScreen.
    if (computerUI->IsActive()) computerUI->Get<UI::ComputerUI>()->GoBack();
    else EventManager::computerScreenExit();
}

void ComputerController::CloseComputerScreen() {
    // The exit event can arrive when nobody is sitting here, so only the first one after
    // OnInteract has an effect.
    if (!std::exchange(interacted, false)) return;
    SetInteractionEnabled(true);
    computerCam->SetActive(false);
    computerUI->SetActive(false);
    focus = {};
    if (AdsInitializer::CanAdvertise()) AdsInitializer::LoadBanner();
}

}  // namespace Velmora::Game::Computer
