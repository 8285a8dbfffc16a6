#pragma once

#include <array>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Hollwick {

enum class MoneyPurpose { Income, Expenses, Tax, Credit, Furniture, Wages };

/// Writes down what was earned and spent today, and what for. All that nobody names is income or expenses:
///
///     const DayLedger::For purpose(MoneyPurpose::Wages);
///     profile.UpdatePocketMoneyCount(-salary, true);
class DayLedger : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<DayLedger> Instance;

    static constexpr std::size_t Purposes = 6;
    using Sums = std::array<int, Purposes>;  // by MoneyPurpose

    /// Names what all money is for that moves as long as it lives.
    class For {
    public:
        explicit For(MoneyPurpose purpose);
        ~For();
        For(const For&) = delete;
        For& operator=(const For&) = delete;
    };

    const Sums& Today() const { return today; }
    /// What today came to; the next day begins with nothing.
    Sums CloseDay();

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void Note(bool, int change);

    Sums today{};
};

}  // namespace Hollwick
