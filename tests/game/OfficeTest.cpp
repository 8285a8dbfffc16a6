/*
 * Walks up to the office, works its light switch and changes its looks and its name through the
 * design page of the computer. OpenDesign leads there, Try shows a design without buying it, and
 * "buy design" pays for what is shown. Look sums up the office as a list of names, so tests can
 * compare it before and after a preview, a purchase or a reload. The amounts of money are running
 * totals from 5000, unless a test sets its own, so the order of purchases matters.
 */
#include "engine/app/Window.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/text/Localisation.h"
#include "legacy/Game/Computer/OfficeComputer.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Office/OfficeController.h"
#include "legacy/Game/Office/OfficeCustomizeManager.h"
#include "legacy/Game/Office/OfficeOpenLightButton.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Hollwick::OfficeController;
using Hollwick::OfficeCustomizeManager;

class OfficeTest : public TownPlayTest {
protected:
    static OfficeController& Office() { return *OfficeController::Instance; }
    // Place and yaw are relative to the office, so the spots stay right if it is moved or turned
    // in the town.
    static void GoTo(Engine::Vec3 place, float yaw, float down = 5) {
        auto& player = *Trekmont::Player::LocalPlayer();
        player.characterMotor->Teleport(Office().Owner().PointToWorld(place));
        player.lookHandler->SetLook(Office().Owner().Euler().y + yaw, down);
    }
    void OpenDesign() {
        SitDownAt<Hollwick::OfficeComputer>(&Office().Owner());
        Press("Office design");
        Play(0.6f);
        // A failed ASSERT returns from this helper alone, and works only in a function that
        // returns nothing.
        ASSERT_TRUE(OfficeCustomizeManager::Instance->IsOpen());
    }
    /// Shows the design with that number.
    void Try(const char* part, int number) {
        Press(part);
        Press("design " + std::to_string(number));
        Play(0.6f);
    }
    // Feeds characters as a keyboard would, where "\b" takes away the last one. The two frames let
    // the field and the sign follow.
    void Type(const char* letters) {
        Engine::Input::FeedText(letters);
        Frames(2);
    }
    /// The look of the office: its materials and its furniture.
    static std::vector<std::string> Look() {
        std::vector<std::string> look;
        for (const auto& material : Office().officeMesh->SharedMaterials())
            look.push_back(material->name + material->tint.ToHex());
        for (const auto& ground : Office().outsideGroundMeshes) look.push_back(ground->SharedMaterials().front()->name);
        for (const auto* thing : Office().Owner().GetAllInChildren<Engine::MeshRenderer>())
            look.push_back(thing->Owner().name);
        return look;
    }
};

TEST_F(OfficeTest, LightSwitchTurnsOnAllOfficeLights) {
    GoTo({-4, 0.1f, 9}, 157, -6);
    Play(1);
    TakePicture("office-street");
    GoTo({0.95f, 0.1f, -1.8f}, 0, 14);
    // The switch offers itself only once he stands before it and looks at it, which may take a
    // moment after the jump.
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 2));
    auto& lights = *Scenes::FindFirst<Hollwick::OfficeOpenLightButton>()->lightsParent;
    EXPECT_FALSE(lights.Child(0).ActiveSelf());
    Press("interact");
    for (std::size_t i = 0; i < lights.ChildCount(); ++i) EXPECT_TRUE(lights.Child(i).ActiveSelf());
    GoTo({4.3f, 0.1f, -0.8f}, 235, 8);
    Play(0.5f);
    TakePicture("office-room");
}

TEST_F(OfficeTest, OnlyBoughtOfficeDesignsAreKept) {
    OpenDesign();
    TakePicture("office-design");
    Press("Inside");
    const auto before = Look();
    Try("Walls", 2);
    TakePicture("office-walls");
    EXPECT_NE(Look(), before);
    // Turning to another part takes back the preview of the walls, and costs nothing.
    Press("Floor");
    EXPECT_EQ(Look(), before) << "it wasn't bought";
    EXPECT_EQ(Money(), 5000);

    Try("Furniture", 2);
    TakePicture("office-furniture");
    Press("buy design");
    // The second furniture costs 2400, which leaves 2600. Once it is bought there is nothing left
    // to buy, so the button goes.
    EXPECT_EQ(Money(), 2600);
    EXPECT_FALSE(IsShown("buy design"));
    Try("Furniture", 3);
    Press("buy design");
    EXPECT_EQ(Money(), 2600) << "that costs more than he has";
    Press("Outside");
    Try("Entrance", 3);
    TakePicture("office-entrance");
    Press("buy design");
    // The third entrance costs 1900. The paving and the sign below cost 500 together, which leaves
    // 200.
    EXPECT_EQ(Money(), 700);
    Try("Paving", 2);
    Press("buy design");
    Try("Sign", 2);
    Press("buy design");
    EXPECT_EQ(Money(), 200);
    // Escape first leaves the chosen part, then the design page, and ends at the computer he came
    // from.
    PressEscape();
    EXPECT_TRUE(OfficeCustomizeManager::Instance->IsOpen()) << "back to the view of it all";
    PressEscape();
    EXPECT_FALSE(OfficeCustomizeManager::Instance->IsOpen());
    EXPECT_TRUE(IsShown("Office design")) << "back at the computer";

    const auto bought = Look();
    SaveAndReturn();
    Play(0.5f);
    // Read again from the reloaded town, so it holds only if the save keeps each purchase and
    // drops the furniture he couldn't pay for.
    EXPECT_EQ(Look(), bought);
}

TEST_F(OfficeTest, TypedOfficeNameStaysOnTheSignOnceBought) {
    // Exactly the price of a new name, so the purchase has to leave 0.
    Profile().BeginWith(250);
    OpenDesign();
    Press("Name");
    Play(0.6f);
    EXPECT_FALSE(IsShown("buy design")) << "nothing has changed";
    Press("type name");
    // Four steps back turn "HOLLWICK" into "HOLL". The eight characters typed next would make
    // twelve, so the last two are refused.
    for (int i = 0; i < 4; ++i) Type("\b");
    Type("Y & SONS");
    EXPECT_EQ(Office().tabelaText->Text(), "HOLLY & SO") << "ten letters";
    TakePicture("office-name");
    Press("Sign");
    // Leaving the name for another part drops what was typed, like any other preview.
    EXPECT_EQ(Office().tabelaText->Text(), "HOLLWICK");
    Press("Name");
    Press("type name");
    Type("S");
    Press("buy design");
    EXPECT_EQ(Money(), 0);
    EXPECT_FALSE(IsShown("buy design"));
    Press("leave");
    Play(0.5f);
    EXPECT_EQ(Office().tabelaText->Text(), "HOLLWICKS");
}

class OfficeInNarrowWindowTest : public OfficeTest {
protected:
    // The size is set in the constructor because googletest runs it before SetUp.
    OfficeInNarrowWindowTest() {
        width = 960;
        height = 1080;
    }
};

TEST_F(OfficeInNarrowWindowTest, LongNameIsSeenWhileItIsTyped) {
    OpenDesign();
    Press("Name");
    Play(0.6f);
    Press("type name");
    for (int i = 0; i < 4; ++i) Type("\b");
    Type("Y & SONS");
    TakePicture("office-name-narrow");
    const auto& name = *Office().tabelaText;
    // The places before the first and after the last letter are the two ends of the name. If both
    // lie within the width of 960, so does what is between them.
    for (const std::size_t end : {std::size_t{0}, name.Text().size()}) {
        const float x = Engine::Camera::WorldToScreen(name.CaretPlace(end)).value().x;
        EXPECT_TRUE(x > 0 && x < static_cast<float>(width)) << x;
    }
}

class OfficeOnPhoneTest : public OfficeTest {
protected:
    OfficeOnPhoneTest() { width = 1600; }
};

TEST_F(OfficeOnPhoneTest, CanBeDesignedInArabic) {
    ASSERT_TRUE(Engine::Localisation::Select("ar"));
    OpenDesign();
    Try("Sign", 4);
    TakePicture("office-arabic");
    Press("buy design");
    // The fourth sign costs 750 of the 5000, in this language as in the others.
    EXPECT_EQ(Money(), 4250);
    Press("Name");
    Play(0.6f);
    TakePicture("office-arabic-name");
    Press("leave");
    EXPECT_FALSE(OfficeCustomizeManager::Instance->IsOpen());
}

}  // namespace
}  // namespace Velmora
