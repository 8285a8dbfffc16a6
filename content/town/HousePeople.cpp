#include "content/town/HousePeople.h"

#include <deque>

#include "content/people/PersonLook.h"
#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"

namespace Velmora {
namespace {

void BuildNeighbour(Engine::SceneObject& object, int look) {
    AddWalkingPerson(object, look);
    object.Get<Engine::Animator>()->states = ShopperMovements();
}

}  // namespace

const std::vector<Engine::Ref<const Engine::Template>>& HousePeople() {
    static const auto neighbours = [] {
        static std::deque<Engine::Template> templates;
        std::vector<Engine::Ref<const Engine::Template>> made;
        for (int look = 0; look < PersonLookCount(); ++look) {
            const auto build = [look](Engine::SceneObject& object) { BuildNeighbour(object, look); };
            made.emplace_back(templates.emplace_back("Neighbour " + std::to_string(look), build));
        }
        return made;
    }();
    return neighbours;
}

}  // namespace Velmora
