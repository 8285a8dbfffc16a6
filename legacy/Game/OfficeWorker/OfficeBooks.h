#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/OfficeWorker/OfficeWorkerDataHolder.h"

namespace Hollwick {

struct OfficeWorker;

/// The office's staff and its costs: each evening the town taxes the day's income, less if an accountant was at work,
/// and the staff is paid.
class OfficeBooks : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    inline static Engine::Ref<OfficeBooks> Instance;

    OfficeWorkerDataHolder workers;
    /// Somebody was hired or dismissed, or arrives for work in the morning.
    Engine::Event<> OnStaffChanged;

    /// None if nobody is hired.
    const OfficeWorker* Accountant() const;
    void HireAccountant(const OfficeWorker& accountant);
    void DismissAccountant();
    void HireRentCollector();
    void DismissRentCollector(int index);
    /// What would be due if the day ended now.
    int TaxDue() const;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnEnable() override;

private:
    void BeginDay();
    void EndDay();
};

}  // namespace Hollwick
