#pragma once

#include <string>

namespace Trekmont::ResourceGathering {

/// A kind of Gatherable. There is one object for each, known by its address.
struct GatherableDefinition {
    std::string m_GatherableName;  // entries of the table "General1"
    std::string m_Description;
    std::string m_Icon;
};

}  // namespace Trekmont::ResourceGathering
