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

/// A command line within the game, for those who test it on a device without a developers' window. F1 opens it, for
/// administrators alone.
class AdminConsoleManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> consolePanel;
    Engine::Ref<Engine::InputField> inputField;
    Engine::Ref<const Engine::Template> contentPrefab;  // a line of the log
    Engine::Ref<Engine::SceneObject> content;
    std::string commandNotFoundText = "Command not found";
    Engine::Colour commandNotFoundTextColor{1, 0.4f, 0.35f};

    /// "/AddMoney 250". Numbers may stand anywhere in it.
    void ExecuteCommand(const std::string& value);
    /// The same for what stands in the command line, for phones whose keyboard has no Enter.
    void CheckCommand();
    static void AddMoneyCommnad(int moneyCount);
    static void AddSkillPoinCommnad(int skillPointCount);

    /// In the town; elsewhere nothing happens. What the player gets costs him nothing.
    static void BuyOneHouse(int houseNo);
    static void AddAllHouseToPlayer();
    /// But for his home.
    static void ClearAllPlayerHouses();
    /// People come to see them.
    static void GiveAllHousesToRent();
    static void SpawnNewCar(int carIndex);  // in the dealer's list, from 0

    void OnStart() override;
    void OnFrame() override;

private:
    void Toggle();
    static bool Run(std::string_view value);
};

}  // namespace Velmora
