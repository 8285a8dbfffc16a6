/*
 * Requests the remote settings when the component wakes and, once the answer arrives, copies two
 * numbers into the shared catalogue object. The answer's origin decides whether anything is
 * copied.
 */
#include "store/RemoteConfig/RemoteConfigSettings.h"

#include "engine/core/Log.h"
#include "store/ScriptableObjects/RemoteConfig/ClothingRemoteConfigScriptableObject.h"

namespace Velmora {

using Engine::Log;
using Engine::RemoteConfiguration;

void RemoteConfigSettings::OnWake() {
    // The answer may come after this component is gone, so the callback holds a Ref and checks it;
    // a bare pointer could dangle.
    RemoteConfiguration::Fetch([self = Engine::Ref(*this)](RemoteConfiguration::Origin origin) {
        if (self) self->ApplyRemoteConfig(origin);
    });
}

void RemoteConfigSettings::ApplyRemoteConfig(RemoteConfiguration::Origin origin) {
    switch (origin) {
        case RemoteConfiguration::Origin::Default:
            return Log::Debug("No settings loaded this session and no local cache file exists; using default values.");
        case RemoteConfiguration::Origin::Cached:
            return Log::Debug("No settings loaded this session; using cached values from a previous session.");
        // The one listed case that doesn't return, so it goes on to the copying below.
        case RemoteConfiguration::Origin::Remote:
            Log::Debug("New settings loaded this session; update values accordingly.");
    }
    if (!clothingRemoteConfigScriptableObject) return;
    clothingRemoteConfigScriptableObject->ProfitRate = RemoteConfiguration::GetFloat("ProfitRate");
    clothingRemoteConfigScriptableObject->DayTime = RemoteConfiguration::GetFloat("DayTime");
}

}  // namespace Velmora
