/*
 * Compares the distance to the main camera with a reading range in each frame and calls Show only
 * when the answer changes. Show switches all plates and, if the front one is still blank, writes
 * one random number on them all.
 */
#include "legacy/Game/Car/CarPlateController.h"

#include <span>
#include <string_view>

#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void CarPlateController::OnFrame() {
    constexpr float Readable = 14;
    const auto* view = Engine::Camera::Main();
    const bool isNear = view && glm::distance(view->Owner().Position(), Owner().Position()) < Readable;
    if (isNear != isShown) Show(isNear);
}

void CarPlateController::Show(bool value) {
    isShown = value;
    // Later approaches find text here, so the car keeps its number.
    const bool isNameless = value && numberPlateTextObject.front()->Text().empty();
    const auto number = isNameless ? RandomPlate() : "";
    for (const auto& plate : numberPlateTextObject) {
        plate->Owner().SetActive(value);
        if (isNameless) plate->SetText(number);
    }
}

/// Three letters and three digits, such as KTR 482.
std::string CarPlateController::RandomPlate() {
    // I, O and Q are left out, as they resemble 1 and 0.
    static constexpr std::string_view Letters = "ABCDEFGHJKLMNPRSTUVWXYZ";
    std::string number;
    for (int i = 0; i < 3; ++i) number += Engine::Random::Pick(std::span(Letters));
    return number + " " + std::to_string(Engine::Random::RangeInclusive(100, 999));
}

}  // namespace Hollwick
