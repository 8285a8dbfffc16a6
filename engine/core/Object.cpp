#include "engine/core/Object.h"

#include <mutex>
#include <vector>

#include "engine/core/TypeName.h"

namespace Engine {
namespace {

/// Locked, because other threads may create objects too, such as pictures.
struct ObjectTable {
    ObjectTable() { idBySlot.reserve(1 << 24); }  // address space only: it never moves while another thread reads it

    std::mutex guard;  // for creating and destroying
    std::vector<int> idBySlot;
    std::vector<std::uint32_t> freeSlots;
    int nextId = 1;
};

/// Never destroyed: static objects may still use it while the process ends.
ObjectTable& Table() {
    static auto* table = new ObjectTable;
    return *table;
}

}  // namespace

Object::Object() {
    auto& table = Table();
    const std::lock_guard lock(table.guard);
    instanceId = table.nextId++;
    if (table.freeSlots.empty()) {
        slot = static_cast<std::uint32_t>(table.idBySlot.size());
        table.idBySlot.push_back(instanceId);
    } else {
        slot = table.freeSlots.back();
        table.freeSlots.pop_back();
        table.idBySlot[slot] = instanceId;
    }
}

Object::~Object() {
    Retire();
    auto& table = Table();
    const std::lock_guard lock(table.guard);
    table.freeSlots.push_back(slot);
}

std::string Object::Describe() const { return ShortTypeName(typeid(*this)); }

void Object::Retire() { Table().idBySlot[slot] = 0; }

bool Object::IsAlive(std::uint32_t slot, int instanceId) { return Table().idBySlot[slot] == instanceId; }

}  // namespace Engine
