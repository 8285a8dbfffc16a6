#pragma once

#include <array>
#include <string_view>

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Image;
}  // namespace Engine

namespace Velmora::Game {

class WorkerBase;

/// A worker's energy, shown above him while the player looks at him. Work uses it up, rest restores it.
class WorkerBar : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> panel;  // the visible part
    Engine::Ref<Engine::Image> emojiImage;
    Engine::Ref<Engine::Box> slider;
    std::array<std::string_view, 5> emojies{"face-exhausted", "face-tired", "face-calm", "face-glad", "face-happy"};
    // Seconds from none to full energy, or back.
    float fatigueIncreasingSpeed_Idle = 100;
    float fatigueIncreasingSpeed_Sit = 60;
    float fatigueDownSpeed = 300;

    void OnWake() override;
    void OnFrame() override;

private:
    void UpdateWorkerBar();
    void UpdateFatigue();
    void StayInPicture();

    Engine::Vec3 place{0};  // its usual place, beside his face
    Engine::Ref<WorkerBase> worker;
};

}  // namespace Velmora::Game
