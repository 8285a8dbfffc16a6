#include "engine/render/RoomLight.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/render/RenderWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

void RoomLight::OnEnable() { RenderWorld::Get().rooms.push_back(this); }
void RoomLight::OnDisable() { std::erase(RenderWorld::Get().rooms, this); }

Mat4 RoomLight::FromWorld() const {
    const Mat4 toRoom = glm::translate(Mat4(1), inside.Centre()) * glm::scale(Mat4(1), inside.Size() * 0.5f);
    return glm::inverse(Owner().ToWorld() * toRoom);
}

}  // namespace Engine
