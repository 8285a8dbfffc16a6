#pragma once

#include <type_traits>

namespace Trekmont {

/// Marks the interfaces by which a character's abilities are found. An interface that derives from it, directly or
/// through another one, can be asked for with ICharacter::GetModule.
class ICharacterModule {
public:
    virtual ~ICharacterModule() = default;
};

template <class M>
concept ModuleInterface = std::is_base_of_v<ICharacterModule, M> && !std::is_same_v<M, ICharacterModule>;

}  // namespace Trekmont
