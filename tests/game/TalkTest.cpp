/*
 * Plays talks with a neighbour in the town and checks that they begin, end and break off without
 * leaving him turned or the player locked; two further tests cover the town's own save and the
 * talk files. SetUp finds the neighbour and puts the player in front of him, so a test can press
 * "interact" at once. Turning and walking take game time, so headings are compared only after a
 * Play. The check of the talk files needs no conversation: it follows the links in the data and
 * looks up the texts.
 */
#include <nlohmann/json.hpp>
#include <set>

#include "engine/app/Window.h"
#include "engine/render/Camera.h"
#include "engine/storage/DataFile.h"
#include "engine/text/Localisation.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::KeyCode;
using Engine::Vec3;
using Hollwick::CityAI_PeopleTalk;
using Hollwick::DialogueManager;
using Trekmont::Player;

class TalkTest : public TownPlayTest {
protected:
    // The town has to be set up first, because the neighbour is looked for in the scene and used
    // straight away.
    void SetUp() override {
        TownPlayTest::SetUp();
        neighbour = Engine::Scenes::FindFirst<CityAI_PeopleTalk>();
        StandBefore(neighbour->Owner());
    }
    // Puts the player 1.6 units from the person towards smaller x and turns him by 90 degrees to
    // face the person. Walking backwards from here therefore lowers x, which the test of broken
    // talks uses.
    void StandBefore(const Engine::SceneObject& person) {
        const auto place = person.Position() + Vec3(-1.6f, 0.05f, 0);
        Player::LocalPlayer()->characterMotor->Teleport(place);
        Player::LocalPlayer()->lookHandler->SetLook(90, 8);
        Play(0.4f);
    }
    // Both have to be over: a talk can have ended while the player is still held, or the other way
    // round.
    static bool IsFree() {
        return !Trekmont::PlayerPauseHandler::Instance->StopPauseHandler() && !DialogueManager::Instance->IsSpeaking();
    }

    Engine::Ref<CityAI_PeopleTalk> neighbour;
};

TEST_F(TalkTest, NeighbourFacesThePlayerDuringATalkAndTurnsBackAfterwards) {
    const float before = neighbour->Owner().Euler().y;
    Press("interact");
    Play(1);
    TakePicture("talk");
    // The height is dropped, since the camera isn't level with his origin and he only turns about
    // the upright axis. A dot product above 0.99 allows about 8 degrees.
    const auto way = Engine::Camera::Main()->Owner().Position() - neighbour->Owner().Position();
    EXPECT_GT(glm::dot(Engine::Normalized({way.x, 0, way.z}), neighbour->Owner().Forward()), 0.99f);
    EXPECT_FALSE(IsShown("interact"));
    EXPECT_FALSE(IsShown("pause"));
    Press("answer 1");
    Frames(2);
    Press("answer 2");  // leaves: only one other question is left
    Frames(2);
    EXPECT_TRUE(IsFree());
    EXPECT_TRUE(IsShown("pause"));
    // Gives him time to turn back; the heading may then differ from the first one by up to a
    // degree.
    Play(2);
    EXPECT_NEAR(neighbour->Owner().Euler().y, before, 1);
    EXPECT_FALSE(neighbour->IsHeld());
}

TEST_F(TalkTest, PersonIsFullyVisibleInANarrowWindow) {
    Engine::Window::Resize(960, 1080);
    Press("interact");
    Play(1);
    for (const float side : {-0.3f, 0.3f}) {
        // Points 0.3 to either side of his middle at a height of 1.2 stand for his shoulders. Both
        // must land inside the 960 pixels.
        const float edge = Engine::Camera::WorldToScreen(neighbour->Owner().PointToWorld({side, 1.2f, 0}))->x;
        EXPECT_TRUE(edge > 0 && edge < 960) << edge;
    }
}

TEST_F(TalkTest, NeighbourWhoWavesBackAndIsTalkedToTurnsBackAfterwards) {
    const auto& body = neighbour->Owner();
    const float before = body.Euler().y;
    Hollwick::HandWheelUI_Input::Instance->Choose(Hollwick::HandTool::Expression);
    // Waits until he has turned more than 5 degrees towards the wave, so that the talk starts in
    // the middle of a turn. The heading he must return to is the one from before the wave, not the
    // one he has when the talk starts.
    ASSERT_TRUE(PlayUntil([&] { return std::abs(body.Euler().y - before) > 5; }, 5));
    // Called directly so that the talk starts in this very frame, before he can turn any further.
    neighbour->OnInteract(*Player::LocalPlayer());
    const auto heading = body.Forward();
    Play(2.5f);
    EXPECT_GT(glm::dot(heading, body.Forward()), 0.999f) << "he looks at the player as long as they talk";
    neighbour->StopTalk();
    Play(2);
    EXPECT_NEAR(body.Euler().y, before, 1);
}

TEST_F(TalkTest, InterruptedOrMissingTalksNeverLockThePlayer) {
    // Tells whether the player is free again, by trying it: he holds S for half a second and must
    // move more than half a unit away. It then puts him back in front of the neighbour, so the
    // next case can start from the same place.
    const auto isOver = [this] {
        Frames(3);
        const float x = Player::LocalPlayer()->Owner().Position().x;
        Hold(KeyCode::S, 0.5f);
        const bool walks = Player::LocalPlayer()->Owner().Position().x < x - 0.5f;
        Play(2);
        StandBefore(neighbour->Owner());
        return walks && IsFree();
    };
    Press("interact");
    Tap(KeyCode::Escape);
    EXPECT_TRUE(isOver()) << "he walked away";

    neighbour->dialogueSystemTrigger->conversation = "nobody wrote this";
    Press("interact");
    EXPECT_TRUE(isOver()) << "a missing talk";

    // An existing talk is needed again, or the two cases below would have nothing to interrupt.
    neighbour->dialogueSystemTrigger->conversation = "FpsMan01";
    Press("interact");
    Frames(2);
    neighbour->Owner().SetActive(false);
    Frames(2);
    EXPECT_TRUE(IsFree()) << "he was sent away in the middle of it";
    neighbour->Owner().SetActive(true);
    StandBefore(neighbour->Owner());

    Press("interact");
    Frames(2);
    // This case comes last because the neighbour can't be used once he is destroyed.
    neighbour->Owner().Destroy();
    Frames(2);
    EXPECT_TRUE(IsFree()) << "he is gone";
}

/// The town has a saved game of its own.
TEST_F(TalkTest, TownResumesFromItsOwnSaveWithoutCreatingAShopSave) {
    Player::LocalPlayer()->characterMotor->Teleport({-5, 0.05f, 4.6f});
    Play(0.5f);
    Press("pause");
    Play(0.5f);
    TakePicture("town-pause");
    Press("save");
    // The save has to be complete before the restart, which would otherwise find no finished file
    // to resume from.
    FinishSaving();
    Restart();
    Load("Town");
    // The player is missing while the scene loads, so he is tested for first. He was saved at x =
    // -5; a limit of -6 leaves room for a small shift.
    ASSERT_TRUE(
        PlayUntil([] { return Player::LocalPlayer() && Player::LocalPlayer()->Owner().Position().x > -6; }, 10));
    Restart();
    Load("MainMenu");
    EXPECT_FALSE(Trekmont::SaveLoadManager::HasSave()) << "there is no shop yet";
}

/// Finds a writer's mistakes: a line that leads nowhere ends the conversation, which is rarely intended.
TEST_F(TalkTest, EveryTalkHasValidLinksAndTexts) {
    for (const auto& file : DialogueManager::Instance->files) {
        const auto data = Engine::DataFile::Load("talks/" + file + ".json");
        const std::string texts = data.at("texts");
        for (const auto& talk : data.at("talks")) {
            const auto& lines = talk.at("lines");
            const auto title = talk.at("titles").front().get<std::string>();
            // The start is reached without a link, so it is entered by hand.
            std::set<std::string> reached{"start"};
            // A step leads on either by a single name or by a list of ways with a name each.
            // Without "to" the list is empty and the talk simply ends there.
            const auto follow = [&](const nlohmann::json& step) {
                const auto to = step.value("to", nlohmann::json::array());
                if (to.is_string()) reached.insert(to.get<std::string>());
                else
                    for (const auto& way : to) reached.insert(way.at("to").get<std::string>());
            };
            // A missing field is as good as an empty one. Entries with a bracket are skipped, as
            // they aren't plain text names. The others must be in the file's own table or in the
            // shared table "Talk".
            const auto check = [&](const nlohmann::json& from, const char* field) {
                const auto entry = from.value(field, "");
                if (entry.empty() || entry.find('[') != std::string::npos) return;
                EXPECT_TRUE(Engine::Localisation::Has(texts, entry) || Engine::Localisation::Has("Talk", entry))
                    << title << ": " << entry;
            };
            for (const auto& line : lines) {
                follow(line);
                check(line, "say");
                for (const auto& answer : line.value("answers", nlohmann::json::array())) {
                    follow(answer);
                    check(answer, "say");
                }
                // Reading a missing key from constant JSON isn't allowed, so lines without an
                // offer must be left out before the offer is read.
                if (!line.contains("offer")) continue;
                follow(line["offer"]);
                check(line["offer"], "say");
                check(line["offer"], "hint");
            }
            for (const auto& name : reached) EXPECT_TRUE(lines.contains(name)) << title << " leads to " << name;
            // The names reached are known to exist from the check above, so equal counts mean that
            // both sets are the same. With the lines start, a and b and links to a only, it is 2
            // against 3.
            EXPECT_EQ(reached.size(), lines.size()) << title << " has lines that nobody hears";
        }
    }
}

}  // namespace
}  // namespace Velmora
