/*
 * Runs typed commands for administrators and logs each one on the screen. The text comes from the
 * input field, on Enter or through CheckCommand, and goes to ExecuteCommand, which adds a line to
 * the log and has Run look it up in the Commands table. Run draws one number out of the text and
 * passes it to the entry's function. Success in the log means that a command was recognised and
 * called; the house and car commands, for instance, do nothing where their market or store has no
 * instance.
 */
#include "store/Developer/AdminConsoleManager.h"

#include <algorithm>
#include <charconv>
#include <optional>

#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/IPauseHandler.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Game::PlayerDatabase;
using Hollwick::HouseMarket;
using Hollwick::PurchasableHouseData;
using Trekmont::WorldManagement::WorldManager;

/// The first number in the text; none if there isn't one, or if it is too large.
std::optional<int> NumberIn(std::string_view text) {
    int number = 0;
    // Without a digit find_first_of gives npos; min turns that into the end of the text, so
    // from_chars gets an empty range and fails. In "/AddMoney 250" begin is 10 and the result 250.
    const auto begin = std::min(text.find_first_of("0123456789"), text.size());
    const auto result = std::from_chars(text.data() + begin, text.data() + text.size(), number);
    return result.ec == std::errc() ? std::optional(number) : std::nullopt;
}

struct Command {
    // WithNumber and Anywhere look for the name inside the text, while Alone wants the text to be
    // the name and nothing else. Only WithNumber refuses to run without a number.
    enum class Form { WithNumber, Anywhere, Alone };
    std::string_view name;
    void (*run)(int number);
    Form form = Form::WithNumber;

    bool IsIn(std::string_view value) const {
        return form == Form::Alone ? value == name : value.find(name) != value.npos;
    }
};
using Console = AdminConsoleManager;
using enum Command::Form;
// Run takes the first entry that fits, so a name contained in a longer one would have to come
// after it. The space at the end of a name is part of the match: "/BuyCar 3" is found, "/BuyCar3"
// isn't.
constexpr Command Commands[] = {
    {"/AddMoney ", Console::AddMoneyCommnad},
    {"/StopTime", [](int) { WorldManager::Instance->SetTimeProgressionEnabled(false); }, Anywhere},
    {"/StartTime", [](int) { WorldManager::Instance->SetTimeProgressionEnabled(true); }, Anywhere},
    {"/AddSkillPoint ", Console::AddSkillPoinCommnad},
    {"/ClearPlayerHouses", [](int) { Console::ClearAllPlayerHouses(); }, Alone},
    {"/BuyAllHouses", [](int) { Console::AddAllHouseToPlayer(); }, Alone},
    {"/BuyHouse ", Console::BuyOneHouse},
    {"/BuyCar ", Console::SpawnNewCar},
    {"/GiveAllHousesToRent", [](int) { Console::GiveAllHousesToRent(); }, Alone},
};

}  // namespace

void AdminConsoleManager::OnStart() {
    inputField->OnEndEdit.Add(this, [this](const std::string& value) {
        // An edit that ends without Enter going down in this frame runs nothing and leaves the
        // text in the field.
        if (!Input::WentDown(KeyCode::Return) && !Input::WentDown(KeyCode::KeypadEnter)) return;
        ExecuteCommand(value);
        inputField->SetTextQuietly("");
        inputField->Focus();  // for the next command
    });
}

void AdminConsoleManager::OnFrame() {
    if (!Trekmont::LevelManager::isAdmin || !Input::WentDown(KeyCode::F1)) return;
    // F1 does nothing until the tutorial is completed, or while there is no player database.
    const auto* profile = PlayerDatabase::Instance();
    if (profile && profile->tutorialData.tutorialCompleted) Toggle();
}

void AdminConsoleManager::Toggle() {
    const bool open = !consolePanel->ActiveSelf();
    consolePanel->SetActive(open);
    // The panel's state decides between registering and unregistering, which keeps the two paired.
    // The callback goes through Toggle as well, so closing by it also hides the panel and
    // unregisters.
    auto* pause = Trekmont::Player::LocalPlayer()->GetModule<Trekmont::IPauseHandler>();
    if (!open) return pause->UnregisterLocker(this);
    pause->RegisterLocker(this, {}, [this] { Toggle(); });
    inputField->Focus();  // so that the game doesn't react to typing
}

bool AdminConsoleManager::Run(std::string_view value) {
    const auto* command = std::ranges::find_if(Commands, [value](const Command& known) { return known.IsIn(value); });
    if (command == std::end(Commands)) return false;
    const auto number = NumberIn(value);
    // A number that is absent or too large for an int ends here, and the log shows the command as
    // not found. The other forms go on with 0, which their entries ignore.
    if (command->form == WithNumber && !number) return false;
    command->run(number.value_or(0));
    return true;
}

void AdminConsoleManager::ExecuteCommand(const std::string& value) {
    // The line is made before the command runs, so failed input leaves one too.
    auto& line = *contentPrefab->Make(content.Get()).GetInChildren<Engine::Label>();
    if (Run(value)) return line.SetText(value + "  <color=green>Command Succes</color>");
    Engine::Log::Debug("Command Bulunamadý!");
    line.colour = commandNotFoundTextColor;
    line.SetText(commandNotFoundText);
}

// Unlike Enter, this leaves the text in the field and doesn't ask for the focus again.
void AdminConsoleManager::CheckCommand() { ExecuteCommand(inputField->Text()); }

// --- commands -----------------------------------------------------------------------------------------------------

void AdminConsoleManager::AddMoneyCommnad(int moneyCount) {
    PlayerDatabase::Instance()->UpdatePocketMoneyCount(moneyCount, false);
}

void AdminConsoleManager::AddSkillPoinCommnad(int skillPointCount) {
    PlayerDatabase::AddNewSkillPoint(skillPointCount);
}

void AdminConsoleManager::BuyOneHouse(int houseNo) {
    if (HouseMarket::Instance && PurchasableHouseData::Instance->GetHouse(houseNo))
        HouseMarket::Instance->TryBuy(houseNo, 0, false);
}

void AdminConsoleManager::AddAllHouseToPlayer() {
    if (!HouseMarket::Instance) return;
    const auto houses = PurchasableHouseData::Instance->houses;  // a copy: buying changes the list
    for (const auto& house : houses)
        if (!house->isBuildableHouse && !house->cannotBeSold) BuyOneHouse(house->houseInfo.houseNo);
}

void AdminConsoleManager::ClearAllPlayerHouses() {
    if (!HouseMarket::Instance) return;
    for (const auto& house : HouseMarket::Instance->Houses()) {
        if (house->cannotBeSold) continue;
        // The rent is ended first, before the house goes to Sell.
        if (house->isGivenToTenant) house->EndTheRent();
        HouseMarket::Instance->Sell(*house, 0);
    }
}

void AdminConsoleManager::GiveAllHousesToRent() {
    if (!HouseMarket::Instance) return;
    for (const auto& house : HouseMarket::Instance->Houses()) {
        if (house->isGivenToTenant || house->cannotBeSold) continue;
        // The result isn't used: the call is there for what it does to the house before
        // evinKiraDegeri is read, so keep this order.
        house->EvinDegeri();
        HouseMarket::Instance->Advertise(*house, false, Engine::ToInt(house->evinKiraDegeri));
    }
}

void AdminConsoleManager::SpawnNewCar(int carIndex) {
    if (!Hollwick::CarStore::Instance) return;
    const auto& cars = Hollwick::CarSettings::Instance->carList;
    // A negative index becomes a huge unsigned one, so the single comparison below rejects both
    // ends of the range.
    const auto index = static_cast<std::size_t>(carIndex);
    if (index < cars.size()) Hollwick::CarStore::Instance->Give(cars[index]);
}

}  // namespace Velmora
