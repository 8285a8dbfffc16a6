/*
 * Joins what all attachments share to the recoil interface; how strong the recoil is stays with
 * derived classes.
 */
#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"
#include "framework/Wieldables/Firearms/IFirearmRecoil.h"

namespace Trekmont::WieldableSystem {

class FirearmRecoilBehaviour : public FirearmAttachmentBehaviour, public IFirearmRecoil {
public:
    void OnEnable() override;
};

}  // namespace Trekmont::WieldableSystem
