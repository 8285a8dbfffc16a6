/*
 * Puts the tracks for the speakers into one catalogue object, which holds the entries by value.
 */
#pragma once

#include <vector>

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/Music/MusicData.h"

namespace Velmora::Data {

class MusicDataScriptableObject : public BaseDataHelper {
public:
    std::vector<MusicData> musicList;  // in playing order
};

}  // namespace Velmora::Data
