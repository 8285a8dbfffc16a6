/*
 * Enabling a customer draws a random look for him and then adds him to a list that all enabled
 * generators share; disabling takes him off it. Hair and clothes come from a few random
 * candidates, of which the one least like those of the listed customers wins. Beard, glasses, size
 * and face don't depend on the others. Saving reduces the look to a flag and three list indices,
 * which loading applies again; size and face aren't among them.
 */
#include "store/Game/Customer/RandomCustomerGenerator.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Random.h"
#include "engine/core/Static.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

using Engine::Random;

namespace {

Engine::Static<std::vector<Engine::Ref<RandomCustomerGenerator>>> present;

/// Picks a few random choices, and returns the one least like those of the customers present.
template <class Choices, class Likeness>
int PickUnlikeOthers(const Choices& choices, const Likeness& likeness) {
    // Only this many shuffled candidates compete, so the pick stays random even when one choice is
    // the rarest of all. Of 12 choices 5 are compared, of 3 all.
    constexpr std::size_t Proposals = 5;
    std::vector<int> proposed(choices.size());
    std::iota(proposed.begin(), proposed.end(), 0);
    Random::Shuffle(proposed);
    proposed.resize(std::min(proposed.size(), Proposals));
    // With nobody present every sum is 0, and the first of the shuffled candidates wins. The
    // choices mustn't be empty, as there would be no element to return; both callers check that.
    return *std::ranges::min_element(proposed, {}, [&](int index) {
        float sum = 0;
        for (const auto& other : *present) sum += likeness(*choices[static_cast<std::size_t>(index)], *other);
        return sum;
    });
}

float LikenessOfHair(const Engine::SceneObject& hair, const RandomCustomerGenerator& other) {
    // Compared by name, as each generator lists scene objects of its own. Summed over the
    // customers present, this counts those who wear the same hair.
    const auto isSame = [&](const auto& his) { return his->ActiveSelf() && his->name == hair.name; };
    return std::ranges::any_of(other.hairList, isSame) ? 1 : 0;
}

/// Rises steeply as the colours get closer.
float LikenessOfClothes(const Engine::Material& material, const RandomCustomerGenerator& other) {
    const auto* dress = other.upperBodyDressSkinnedMeshRenderer.Get();
    if (!dress) return 0;
    const auto a = material.slots.front(), b = dress->SharedMaterials().front()->slots.front();
    const Engine::Vec3 apart(a.r - b.r, a.g - b.g, a.b - b.b);
    // The 0.01 keeps the result finite: equal colours give 100, a difference of 0.1 in one channel
    // gives 50, and a difference of 1 about 1. One near match thus outweighs many distant ones.
    return 1 / (0.01f + glm::dot(apart, apart));
}

/// Hides all if the index is past the end.
void ShowOnly(const std::vector<Engine::Ref<Engine::SceneObject>>& objects, int index) {
    for (int i = 0; i < static_cast<int>(objects.size()); ++i)
        objects[static_cast<std::size_t>(i)]->SetActive(i == index);
}

/// Past the end if none is shown.
int ShownOf(const std::vector<Engine::Ref<Engine::SceneObject>>& objects) {
    const auto isShown = [](const auto& object) { return object->ActiveSelf(); };
    return static_cast<int>(std::ranges::find_if(objects, isShown) - objects.begin());
}

}  // namespace

void RandomCustomerGenerator::OnEnable() {
    SetRandomMaterial();
    SetRandomBlendShapes();
    // Added only after the look is chosen, so that he isn't compared with himself.
    present->emplace_back(*this);
}

void RandomCustomerGenerator::OnDisable() { std::erase(*present, this); }

void RandomCustomerGenerator::SetRandomMaterial() {
    const int beards = static_cast<int>(beardList.size());
    Owner().SetLocalScale(Random::Range(0.95f, 1.0f));
    if (glasses) glasses->SetActive(Random::Range(0, 100) <= 10);
    // A draw of 0 to 4 leaves the hair as it is, whatever the others wear.
    if (!hairList.empty() && randomizeHair && Random::Range(0, 100) > 4)
        ShowOnly(hairList, PickUnlikeOthers(hairList, LikenessOfHair));
    // The upper bound is included on purpose: with 3 beards, index 3 is past the end and hides
    // them all.
    if (beards > 0 && randomizeBeard) ShowOnly(beardList, Random::RangeInclusive(0, beards));
    if (!materialList.empty()) {
        const auto colour = static_cast<std::size_t>(PickUnlikeOthers(materialList, LikenessOfClothes));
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

// The order of the values must match the indices in LoadMembers. A list with nothing shown, or a
// material that isn't found, is saved as the size of its list.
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
    // An index equal to the size stands for no known material and leaves the clothes as they are.
    // A negative one becomes huge in the cast and is skipped too.
    if (material < materialList.size()) upperBodyDressSkinnedMeshRenderer->SetSharedMaterial(materialList[material]);
}

}  // namespace Velmora::Game
