#include "legacy/Game/NavigationMap/MapGoal.h"

#include <utility>

#include "legacy/Game/NavigationMap/NavigationMap.h"

namespace Hollwick {

Engine::ValueList MapGoal::SaveMembers() {
    auto place = loaded;  // kept if there is no map yet
    if (NavigationMap::Instance && NavigationMap::Instance->CurrentGoal())
        place = NavigationMap::Instance->CurrentGoal()->place;
    return {place ? Engine::Value(*place) : Engine::Value()};
}

void MapGoal::LoadMembers(const Engine::ValueList& members) {
    if (members.at(0).Is<Engine::Vec3>()) loaded = members[0].As<Engine::Vec3>();
}

/// By the last step, all named places are where they belong.
void MapGoal::Resume(Trekmont::LoadStep step) {
    if (step != Trekmont::LoadStep::People || !loaded) return;
    NavigationMap::Instance->LeadTo(*std::exchange(loaded, std::nullopt));
}

}  // namespace Hollwick
