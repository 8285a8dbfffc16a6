#include "legacy/Game/Devices/Device.h"

#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Input/InputManager.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;
using Velmora::Inputs::InputManager;

void Device::OnStart() {
    Interactable::OnStart();
    if (leaveButton) leaveButton->OnClick.Add(this, &Device::Close);
}

void Device::OnInteract(Trekmont::ICharacter& character) {
    if (IsOpen()) return;
    Interactable::OnInteract(character);
    user = character;
    Show(true);
    OnOpened();
}

void Device::Close() {
    if (!IsOpen()) return;
    OnClosed();
    Show(false);
    user = nullptr;
}

void Device::Show(bool isOpen) {
    SetInteractionEnabled(!isOpen);
    if (auto* reach = Owner().Get<Engine::Collider>()) reach->SetEnabled(!isOpen);  // or nothing behind it is touched
    if (isOpen && outlinableZumo) outlinableZumo->DisableOutline();
    if (view) view->SetActive(isOpen);
    if (screen) screen->SetActive(isOpen);
    if (isOpen) EventManager::CloseAllGameUI();
    else EventManager::ActiveAllGameUI();
    auto* input = InputManager::Instance.Get();
    if (!input) return;
    if (isOpen) input->StopInput(Velmora::Inputs::PlayerActionType::Pause);
    else input->ResetInputs();
}

/// Late, or the pause menu would open on the same press.
void Device::OnLateFrame() {
    if (IsOpen() && Engine::Input::WentDown(Engine::KeyCode::Escape)) GoBack();
}

void Device::OnDisable() {
    Close();
    Interactable::OnDisable();
}

}  // namespace Hollwick
