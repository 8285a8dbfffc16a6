#pragma once

#include <memory>
#include <string_view>
#include <vector>

namespace Engine {
class AnimatorStates;
class Material;
class SceneObject;
}  // namespace Engine

namespace Velmora {

int PersonLookCount();
bool IsWomansLook(int look);
/// The looks of people who walk about in the streets, men first. Nobody elsewhere has one of them.
const std::vector<int>& StrollerLooks();
/// The look of a person known in the town ("Lawyer"). Nobody else has it.
int LookOf(std::string_view who);
/// What somebody with that look wears above the belt, with his skin; none for a negative number.
std::shared_ptr<const Engine::Material> TopOf(int look);
/// Gives the object a body with that look, clothes and all, and an Animator to move it.
void AddPerson(Engine::SceneObject& object, int look);
/// The same, but the player can't walk through.
void AddSolidPerson(Engine::SceneObject& object, int look);
/// Also able to walk.
void AddWalkingPerson(Engine::SceneObject& object, int look);
/// Stands; walks while "Walk" holds, at "Pace" times the clip's own; searches while "Search" holds; and reaches out
/// once for "TakeDown", "TakeMid", "TakeUp" or "TakeHigh".
std::shared_ptr<const Engine::AnimatorStates> ShopperMovements();
/// Also sits while "Sit" holds.
std::shared_ptr<const Engine::AnimatorStates> StaffMovements();

}  // namespace Velmora
