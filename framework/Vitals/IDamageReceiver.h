#pragma once

namespace Trekmont {

struct DamageInfo;
enum class DamageResult : int;

/// What can be hit; looked for on the collider.
class IDamageReceiver {
public:
    virtual ~IDamageReceiver() = default;
    virtual DamageResult HandleDamage(DamageInfo dmgInfo) = 0;
};

}  // namespace Trekmont
