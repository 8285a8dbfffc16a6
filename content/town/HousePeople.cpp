/*
 * Makes templates for the neighbours, who own or rent houses, and for the player's possible
 * partners. A neighbour's look number decides sex, kind of tenant, job and picture, so these need
 * no table of their own. Both sets keep their templates in static deques, whose elements stay in
 * place as they grow, because the lists handed out refer to them.
 */
#include "content/town/HousePeople.h"

#include <array>
#include <deque>
#include <numeric>

#include "content/people/PersonLook.h"
#include "content/people/Sign.h"
#include "content/town/Talks.h"
#include "content/town/TownSettings.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/Wife.h"
#include "legacy/Game/People/WifeControl.h"
#include "legacy/Game/People/WifeNavmesh.h"

namespace Velmora {
namespace {

using Hollwick::JobType;
using Hollwick::TenantType;

/// Most pay, some haggle, and a few men hope to get away without paying. But never the first one to come in each game.
TenantType KindOf(int look) {
    // Greedy is tested first and wins where both rules fit: look 16 is Greedy although 8 divides
    // it, as 16 % 3 is 1. A man with look 8 or 24 is a Rascal.
    if (look % 3 == 1) return TenantType::Greedy;
    return look > 0 && look % 8 == 0 && !IsWomansLook(look) ? TenantType::Rascal : TenantType::Normal;
}
/// The jobs match the kinds of tenants.
JobType JobOf(int look) {
    const auto kind = KindOf(look);
    // Looks 2 and 6 are Reserved, but 10 isn't: 10 % 3 is 1, so it is Greedy and never gets here.
    if (kind == TenantType::Normal) return look % 4 == 2 ? JobType::Reserved : JobType::Normal;
    return kind == TenantType::Greedy ? JobType::Greedy : JobType::Rascal;
}

/// The looks of the player's possible partners are left out, so that none of them has a double behind the town's doors.
std::vector<int> NeighbourLooks() {
    std::vector<int> looks(static_cast<std::size_t>(PersonLookCount()));
    std::iota(looks.begin(), looks.end(), 0);
    for (const int taken : PartnerLooks) {  // the last ones take their places, so that all others keep theirs
        if (taken >= std::ssize(looks)) continue;
        // With 10 looks and 3 taken, look 9 moves to place 3 and the list ends one shorter. After
        // that a place and the look in it can differ, which is why BuildPerson is given both.
        looks.at(static_cast<std::size_t>(taken)) = looks.back();
        looks.pop_back();
    }
    return looks;
}

void BuildPerson(Engine::SceneObject& object, int index, int look, int name) {
    AddStandingPerson(object, look);
    auto& person = object.Add<Hollwick::HousePeopleController>();
    person.isMale = !IsWomansLook(look);
    person.characterIndex = index;
    person.tenantType = KindOf(look);
    person.jobType = JobOf(look);
    // Men and women are counted apart, so NPCMale2 and NPCFemale2 can both exist. The number is
    // neither the index nor the look.
    person.characterName = {"PlayerNameTable", (person.isMale ? "NPCMale" : "NPCFemale") + std::to_string(name)};
    person.avatar.texture = Engine::Texture::Load("ui/people/" + std::to_string(look) + ".png");
    person.indicator = AddWaitingSign(object, "coin");
}

}  // namespace

Engine::SceneObject& AddWaitingSign(Engine::SceneObject& person, const char* icon) {
    constexpr float Size = 110, Head = 1.95f;
    auto& sign = AddSign(person, "waiting sign", Head, {Size, Size});
    auto& ground =
        Engine::Ui::AddBox(sign, "ground", {.fill = Engine::Theme::GetColour("accent"), .radius = Size / 2}).Owner();
    ground.Get<Engine::Rect>()->Fill();
    Engine::Ui::AddIcon(ground, "icon", icon, 70).Owner().Get<Engine::Rect>()->At({0.5f, 0.5f});
    sign.SetActive(false);
    return sign;
}

const std::vector<Engine::Ref<const Engine::Template>>& HousePeople() {
    static const auto people = [] {
        constexpr int Assistants = 5;  // the number of the furniture seller's name, which nobody else gets
        int men = 0, women = 0;
        static std::deque<Engine::Template> templates;
        std::vector<Engine::Ref<const Engine::Template>> made;
        for (const int look : NeighbourLooks()) {
            // Women's names go from 0 to 4 and on from 6. The test comes before a name is taken,
            // so 5 is never given out.
            if (women == Assistants) ++women;
            const int name = IsWomansLook(look) ? women++ : men++;
            // The index is read before the entry is added, so it equals the template's place in
            // the list.
            const auto build = [look, name, index = static_cast<int>(made.size())](Engine::SceneObject& object) {
                BuildPerson(object, index, look, name);
            };
            made.emplace_back(templates.emplace_back("Neighbour " + std::to_string(look), build));
        }
        return made;
    }();
    return people;
}

std::vector<Hollwick::WifeUI> Partners() {
    static std::deque<Engine::Template> templates;
    std::vector<Hollwick::WifeUI> all;
    for (const int look : PartnerLooks) {
        const int number = static_cast<int>(all.size());
        const std::string entry = "Partner" + std::to_string(number + 1);
        const Engine::Wording name("PlayerNameTable", entry);
        // The list is made afresh at each call, but the templates only at the first; later calls
        // find enough of them and refer to the same ones. Numbers count from 0, entries from
        // Partner1.
        if (static_cast<int>(templates.size()) <= number) {
            templates.emplace_back(entry, [look, name, entry](Engine::SceneObject& object) {
                AddStandingPerson(object, look);
                // Used untested, so AddStandingPerson has to come first and bring the trigger with
                // it.
                object.Get<Hollwick::DialogueSystemTrigger>()->conversation = entry;
                object.Add<Hollwick::Wife>().characterName = name;
                object.Add<Hollwick::WifeNavmesh>();
                object.Add<Hollwick::WifeControl>();
            });
        }
        auto& wife = all.emplace_back();
        wife.ID = number;
        wife.Sprite.texture = Engine::Texture::Load("ui/people/" + std::to_string(look) + ".png");
        wife.name = name;
        wife.about = {"PlayerTable", entry};
        wife.prefab = templates[static_cast<std::size_t>(number)];
    }
    return all;
}

}  // namespace Velmora
