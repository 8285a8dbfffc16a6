#include "store/Game/Customer/RandomCustomerGenerator.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Random.h"
#include "engine/core/Static.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

using Engine::Random;

namespace {

Engine::Static<std::vector<int>> colours;

/// Each of them has its turn before one comes again, or half the shop would wear the same by chance.
int DrawColour(std::size_t count) {
    if (colours->empty()) {
        colours->resize(count);
        std::iota(colours->begin(), colours->end(), 0);
        Random::Shuffle(*colours);
    }
    const int drawn = colours->back();
    colours->pop_back();
    return drawn % static_cast<int>(count);
}

/// None for an index past the end.
void ShowOnly(const std::vector<Engine::Ref<Engine::SceneObject>>& objects, int index) {
    for (int i = 0; i < static_cast<int>(objects.size()); ++i)
        objects[static_cast<std::size_t>(i)]->SetActive(i == index);
}

/// None is past the end, too.
int ShownOf(const std::vector<Engine::Ref<Engine::SceneObject>>& objects) {
    const auto isShown = [](const auto& object) { return object->ActiveSelf(); };
    return static_cast<int>(std::ranges::find_if(objects, isShown) - objects.begin());
}

}  // namespace

void RandomCustomerGenerator::OnEnable() {
    SetRandomMaterial();
    SetRandomBlendShapes();
}

void RandomCustomerGenerator::SetRandomMaterial() {
    const int hairs = static_cast<int>(hairList.size()), beards = static_cast<int>(beardList.size());
    Owner().SetLocalScale(Random::Range(0.95f, 1.0f));
    if (glasses) glasses->SetActive(Random::Range(0, 100) <= 10);
    if (hairs > 0 && randomizeHair && Random::Range(0, 100) > 4) ShowOnly(hairList, Random::Range(0, hairs));
    if (beards > 0 && randomizeBeard) ShowOnly(beardList, Random::RangeInclusive(0, beards));
    if (!materialList.empty()) {
        const auto colour = static_cast<std::size_t>(DrawColour(materialList.size()));
        upperBodyDressSkinnedMeshRenderer->SetSharedMaterial(materialList[colour]);
    }
}

void RandomCustomerGenerator::SetRandomBlendShapes() {
    if (!headSkinned) return;
    for (const int shape : {1, 11, 12, 13, 18, 20, 21, 23, 24, 35}) {
        headSkinned->SetBlendWeight(shape, static_cast<float>(Random::Range(0, 50)));
    }
    for (const int shape : {19, 29}) headSkinned->SetBlendWeight(shape, static_cast<float>(Random::Range(0, 30)));
}

Engine::ValueList RandomCustomerGenerator::SaveMembers() {
    const auto* dress = upperBodyDressSkinnedMeshRenderer.Get();
    const auto material =
        dress ? std::ranges::find(materialList, dress->SharedMaterials().front()) : materialList.end();
    return {glasses && glasses->ActiveSelf(), ShownOf(hairList), ShownOf(beardList),
            static_cast<int>(material - materialList.begin())};
}

void RandomCustomerGenerator::LoadMembers(const Engine::ValueList& members) {
    if (glasses) glasses->SetActive(members.at(0).As<bool>());
    ShowOnly(hairList, members.at(1).As<int>());
    ShowOnly(beardList, members.at(2).As<int>());
    const auto material = static_cast<std::size_t>(members.at(3).As<int>());
    if (material < materialList.size()) upperBodyDressSkinnedMeshRenderer->SetSharedMaterial(materialList[material]);
}

}  // namespace Velmora::Game
