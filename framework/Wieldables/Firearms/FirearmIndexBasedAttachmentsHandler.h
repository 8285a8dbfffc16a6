#pragma once

#include <vector>

#include "engine/text/Wording.h"
#include "framework/Inventory/ItemReferences.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentsHandler.h"

namespace Trekmont::WieldableSystem {

class FirearmAttachmentBehaviour;

/// Chooses one of several built-in parts by number: single shots or bursts.
class FirearmIndexBasedAttachmentsHandler : public FirearmAttachmentsHandler {
public:
    struct AttachmentIndexConfiguration {
        Engine::Wording m_AttachmentName;
        Engine::Ref<FirearmAttachmentBehaviour> m_Attachment;
    };
    ItemPropertyReference m_AttachmentIndexProperty;  // an integer
    /// A number without an entry means the last one.
    std::vector<AttachmentIndexConfiguration> m_Configurations;
    float m_SwapCooldown = 0.2f;  // seconds from one change by hand to the next
    Engine::Event<> onModeChanged;

    /// Empty when there is nothing to choose from.
    Engine::Wording CurrentModeName() const;
    /// The next one, and after the last the first.
    void SwitchMode();

protected:
    void AttachToItem(const InventorySystem::Item& item) override;
    void OnPropertyChanged(InventorySystem::ItemProperty& property) override;

private:
    void AttachConfigurationWithIndex(int index);

    std::size_t m_SelectedIndex = 0;
    float m_NextTimeCanSwap = 0;
};

}  // namespace Trekmont::WieldableSystem
