#include "store/Developer/AdminConsoleManager.h"

#include <algorithm>
#include <charconv>
#include <optional>

#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/IPauseHandler.h"
#include "framework/_Core/Player.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Game::PlayerDatabase;
using Trekmont::WorldManagement::WorldManager;

/// The first one in the text; none when there isn't one, or when it is too large.
std::optional<int> NumberIn(std::string_view text) {
    int number = 0;
    const auto begin = std::min(text.find_first_of("0123456789"), text.size());
    const auto result = std::from_chars(text.data() + begin, text.data() + text.size(), number);
    return result.ec == std::errc() ? std::optional(number) : std::nullopt;
}

struct Command {
    std::string_view name;
    void (*run)(int number);
    bool needsNumber = true;
};
constexpr Command Commands[] = {
    {"/AddMoney ", [](int number) { PlayerDatabase::Instance()->UpdatePocketMoneyCount(number, false); }},
    {"/StopTime", [](int) { WorldManager::Instance->SetTimeProgressionEnabled(false); }, false},
    {"/StartTime", [](int) { WorldManager::Instance->SetTimeProgressionEnabled(true); }, false},
    {"/AddSkillPoint ", [](int number) { PlayerDatabase::AddNewSkillPoint(number); }},
};

}  // namespace

void AdminConsoleManager::OnStart() {
    inputField->OnEndEdit.Add(this, [this](const std::string& value) {
        if (Input::WentDown(KeyCode::Return) || Input::WentDown(KeyCode::KeypadEnter)) ExecuteCommand(value);
    });
}

void AdminConsoleManager::OnFrame() {
    if (!Trekmont::LevelManager::isAdmin || !Input::WentDown(KeyCode::F1)) return;
    const auto* profile = PlayerDatabase::Instance();
    if (profile && profile->tutorialData.tutorialCompleted) Toggle();
}

void AdminConsoleManager::Toggle() {
    const bool open = !consolePanel->ActiveSelf();
    consolePanel->SetActive(open);
    auto* pause = Trekmont::Player::LocalPlayer()->GetModule<Trekmont::IPauseHandler>();
    if (open) pause->RegisterLocker(this, {}, [this] { Toggle(); });
    else pause->UnregisterLocker(this);
}

bool AdminConsoleManager::Run(std::string_view value) {
    const auto* command =
        std::ranges::find_if(Commands, [value](const Command& known) { return value.find(known.name) != value.npos; });
    if (command == std::end(Commands)) return false;
    const auto number = NumberIn(value);
    if (command->needsNumber && !number) return false;
    command->run(number.value_or(0));
    return true;
}

void AdminConsoleManager::ExecuteCommand(const std::string& value) {
    auto& line = *contentPrefab->Make(content.Get()).GetInChildren<Engine::Label>();
    if (Run(value)) return line.SetText(value + "  <color=green>Command Succes</color>");
    line.colour = {1, 0.4f, 0.35f};
    line.SetText("Command not found");
}

}  // namespace Velmora
