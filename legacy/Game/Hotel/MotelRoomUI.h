#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Label;
}  // namespace Engine

namespace Hollwick::Motel {

/// How dirty the room around the player is.
class MotelRoomUI : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> panelUI;
    Engine::Ref<Engine::Label> dirtyPercentText;
    Engine::Ref<Engine::Box> fillImage;

    void OnEnable() override;

private:
    void OpenUI(int room);
    void UpdateUI();

    int roomNo = 0;
};

}  // namespace Hollwick::Motel
