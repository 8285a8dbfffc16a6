/*
 * Keeps a list of the enabled covers and reports the world as hidden while at least one has a
 * CanvasGroup beside it with an alpha of 1 or more.
 */
#include "engine/ui/WorldCover.h"

#include <algorithm>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"

namespace Engine {
namespace {

std::vector<const WorldCover*> covers;

bool IsOpaque(const WorldCover* cover) {
    const auto* group = cover->Owner().Get<CanvasGroup>();
    return group && group->alpha >= 1;
}

}  // namespace

bool WorldCover::HidesWorld() { return std::ranges::any_of(covers, IsOpaque); }
void WorldCover::OnEnable() { covers.push_back(this); }
void WorldCover::OnDisable() { std::erase(covers, this); }

}  // namespace Engine
