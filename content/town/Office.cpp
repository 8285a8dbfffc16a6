/*
 * Furnishes the office and describes the staff who can work in it. AddOffice places the room, the
 * player's desk, the accountant's desk and the points where rent collectors wait. OfficeStaff
 * returns the accountants and rent collectors as data, each accountant with a template that builds
 * the person when needed. Accountants and collectors leave by the same exit point.
 */
#include "content/town/Office.h"

#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/scenes/PlayMode.h"
#include "content/town/BlackjackTable.h"
#include "content/town/HousePeople.h"
#include "content/town/OfficeDesignScreen.h"
#include "content/town/OfficeDesk.h"
#include "content/town/OfficeRoom.h"
#include "content/town/Prints.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Computer/ComputerUISystemManager.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/OfficeWorker/Accountant.h"
#include "legacy/Game/OfficeWorker/AccountantTable.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/OfficeWorker/OfficeRentCollectorSpawner.h"
#include "legacy/Game/OfficeWorker/RentCollector.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

// AddWalkingPerson has to come first, as it brings the Animator whose states are replaced here.
// The typing sound loops and comes from where the person is, but is not started here; the
// Accountant component is given it.
void BuildAccountant(SceneObject& object, int look) {
    AddWalkingPerson(object, look);
    object.Get<Engine::Animator>()->states = StaffMovements();
    auto& typing = object.Add<Engine::AudioSource>();
    typing.clip = Engine::AudioClip::Load("keyboard");
    typing.loop = true;
    typing.spatialBlend = 1;
    typing.volume = 0.4f;
    object.Add<Hollwick::Accountant>().audioSource = typing;
}

// Both collectors hold the same conversation and differ only in their look, from which isMale
// follows as well.
void BuildCollector(SceneObject& object, int look) {
    AddTalkingPerson(object, look);
    object.Get<Hollwick::DialogueSystemTrigger>()->conversation = "RentCollector";
    auto& collector = object.Add<Hollwick::RentCollector>();
    collector.isMale = !IsWomansLook(look);
    collector.indicator = AddWaitingSign(object, "coin");
}

/// Beside the accountant's face, and turned to it.
void AddScreenAside(SceneObject& desk) {
    // The desk is turned by 180, so this place is mirrored in the room: the monitor stands at x 3
    // - 0.45 = 2.55 and z -4.1 + 0.14 = -3.96.
    auto& monitor = AddModel(desk, "office/monitor", {0.45f, 0.76f, -0.14f}, -25, Print("desktop"));
    AddAimCollider(monitor, monitor.Get<Engine::MeshRenderer>()->mesh->bounds);
}

// The look is found when a collector is made and not while the program sets up its globals, so it
// does not matter which file's globals come first.
const Engine::Template Collector("Rent collector",
                                 [](auto& object) { BuildCollector(object, LookOf("StreetCollector")); });
const Engine::Template Colleague("Rent collector's colleague",
                                 [](auto& object) { BuildCollector(object, LookOf("StreetCollector2")); });

}  // namespace

Hollwick::OfficeWorkerHolder OfficeStaff() {
    struct Applicant {
        int id, look, name, tax, salary;
    };
    static constexpr Applicant Accountants[] = {{1, 29, 15, 1, 60}, {2, 13, 21, 0, 180}};
    static std::deque<Engine::Template> templates;
    // Only the first call fills the deque. Later calls reuse the templates, so they neither add
    // duplicates nor disturb what earlier results refer to.
    if (templates.empty()) {
        for (const auto& applicant : Accountants) {
            templates.emplace_back("Accountant " + std::to_string(applicant.id),
                                   [look = applicant.look](SceneObject& object) { BuildAccountant(object, look); });
        }
    }
    Hollwick::OfficeWorkerHolder staff;
    for (std::size_t i = 0; i < templates.size(); ++i) {
        // Templates and applicants belong together by their index, so both have to keep the same
        // order.
        const auto& applicant = Accountants[i];
        Hollwick::OfficeWorker worker;
        worker.ID = applicant.id;
        // A number and not a text: the applicants have the names 15 and 21.
        worker.characterNameIndex = applicant.name;
        worker.isMale = !IsWomansLook(applicant.look);
        worker.prefab = templates[i];
        worker.characterSprite.texture = Engine::Texture::Load("ui/people/" + std::to_string(applicant.look) + ".png");
        // The first has a tax value of 1 for a salary of 60, the second a tax value of 0 for 180.
        worker.dailyTaxValue = applicant.tax;
        worker.dailySalaryPrice = applicant.salary;
        staff.accountants.push_back(worker);
    }
    staff.rentCollectors = {{3, 90}};
    return staff;
}

void AddOffice(Engine::Scene& scene) {
    AddSaved(scene, "office books").Add<Hollwick::OfficeBooks>();
    auto& office = scene.Add("office");
    const auto& lot = TownPlan::Office;
    // The office is posed before anything is put in it, and the places below are relative to it,
    // so a move of the lot takes everything along.
    office.SetPose(lot.At(lot.Middle()), Engine::FromEuler({0, lot.yaw, 0}));
    AddOfficeRoom(office);
    AddOfficeDesignScreen(office);

    constexpr float Floor = 0.02f;
    AddOfficeDesk(office, {-3, Floor, -5.35f}, 0);
    // The computer must already be there, since the result is used directly. Inactive objects are
    // searched too, because a screen that is switched off would otherwise not be found.
    AddBlackjackPage(office, *office.GetInChildren<Hollwick::ComputerUISystemManager>(Engine::Inactive::Include));
    auto& desk = AddModel(office, "office/desk", {3, Floor, -4.1f}, 180, Cloth("accent", "cream"));
    MakeSolid(desk);
    constexpr Engine::Vec3 Seat(2.95f, Floor, -4.8f);  // in front of the keyboard
    AddModel(office, "chair/chair", Seat, 0, Cloth("coral", "cream"));
    AddScreenAside(desk);
    desk.Add<OutlinableZumo>();
    auto& table = desk.Add<Hollwick::AccountantTable>();
    table.accountantSpawnPoint = AddPoint(office, "seat", Seat);
    // Far outside the room and without the height of its floor. The spawner below uses the same
    // point for its collectors.
    table.accountantExitPoint = AddPoint(office, "way home", {12, 0, 1.4f});

    auto& spawner = office.Add<Hollwick::OfficeRentCollectorSpawner>();
    // Six places in two rows of three. The row at z -0.75 is listed first, from x 1.7 to 3.3, then
    // the one at -1.65.
    for (const float z : {-0.75f, -1.65f})
        for (const float x : {1.7f, 2.5f, 3.3f})
            spawner.rentColectorSpawnPoint.emplace_back(AddPoint(office, "waiting", {x, Floor, z}, 180));
    spawner.rentCollectorExitPoint = table.accountantExitPoint;
    spawner.rentCollectorPrefabs = {Collector, Colleague};
}

}  // namespace Velmora
