#pragma once

#include <string>
#include <string_view>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {
class InputField;
class Template;
}  // namespace Engine

namespace Velmora {

/// A command line within the game, for testing on devices without a developers' console. F1 opens it, for
/// administrators only.
class AdminConsoleManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> consolePanel;
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<const Engine::Template> contentPrefab;  // a line of the log
    Engine::Ref<Engine::SceneObject> content;
    std::string commandNotFoundText = "Command not found";
    Engine::Colour commandNotFoundTextColor{1, 0.4f, 0.35f};

    /// Such as "/AddMoney 250". The number may be anywhere in the text.
    void ExecuteCommand(const std::string& value);
    /// Runs the text in the command line, for phones whose keyboard has no Enter.
    void CheckCommand();
    static void AddMoneyCommnad(int moneyCount);
    static void AddSkillPoinCommnad(int skillPointCount);

    /// Works only in the town, and is free.
    static void BuyOneHouse(int houseNo);
    static void AddAllHouseToPlayer();
    /// All but his home.
    static void ClearAllPlayerHouses();
    /// Offers them all to tenants.
    static void GiveAllHousesToRent();
    static void SpawnNewCar(int carIndex);  // index in the dealer's list, from 0

    void OnStart() override;
    void OnFrame() override;

private:
    void Toggle();
    static bool Run(std::string_view value);
};

}  // namespace Velmora
