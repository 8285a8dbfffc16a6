#pragma once

namespace Engine {
class LongList;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Cards with a face, four in a row, for people who can be hired in the town. Fill their Hollwick::FaceCard.
Engine::LongList& AddFaceCards(Engine::SceneObject& content, const char* name);

}  // namespace Velmora
