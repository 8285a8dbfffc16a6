#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// What everybody in the town can say, and the view of the person who says it.
void AddTalks(Engine::Scene& scene);
/// Somebody with that look who can be talked to. What he is, one of the kinds of Talkable, is still to be added.
void AddTalkingPerson(Engine::SceneObject& object, int look);
/// The same for somebody with a place of his own in the street.
void AddStandingPerson(Engine::SceneObject& object, int look);

}  // namespace Velmora
