#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/storage/Value.h"

namespace Engine {

class Fields;

/// Data that is saved as a whole, field by field:
///
///     class ProductSaveData : public Record {
///     public:
///         std::string productId;
///         float sellPrice = 0;
///         void Visit(Fields& fields) override { fields("productId", productId)("sellPrice", sellPrice); }
///     };
///     RecordType::Register<ProductSaveData>("Velmora.Game.ProductSaveData");
///
/// A field missing from an older save keeps its initial value; one that is no longer known is ignored.
class Record {
public:
    virtual ~Record() = default;
    virtual void Visit(Fields& fields) = 0;
    /// After all fields are read.
    virtual void OnLoaded() {}
};

struct RecordType {
    template <class T>
    static void Register(std::string savedName) {
        Add(std::move(savedName), typeid(T), [] { return std::static_pointer_cast<Record>(std::make_shared<T>()); });
    }
    /// None for an unknown name: only registered records are ever made from a file.
    static std::shared_ptr<Record> Make(std::string_view savedName);
    /// Empty when it was never registered.
    static const std::string& NameOf(const Record& record);

private:
    static void Add(std::string savedName, const std::type_info& type, std::shared_ptr<Record> (*make)());
};

template <class T>
inline constexpr bool IsSharedRecord = false;
template <class T>
inline constexpr bool IsSharedRecord<std::shared_ptr<T>> = std::is_base_of_v<Record, T>;
template <class T>
inline constexpr bool IsFieldList = false;
template <class T>
inline constexpr bool IsFieldList<std::vector<T>> = true;
template <>
inline constexpr bool IsFieldList<Bytes> = false;
template <>
inline constexpr bool IsFieldList<ValueList> = false;
template <>
inline constexpr bool IsFieldList<ValueMap> = false;

/// Walks over a record's fields, to write or to read them. Takes everything that Value takes, enumerations, records,
/// shared records, and vectors of all these.
class Fields {
public:
    /// Writing fills `map`, reading looks fields up in it.
    enum class Mode { Write, Read };
    Fields(Mode mode, ValueMap& map) : mode(mode), map(map) {}

    template <class T>
    Fields& operator()(std::string_view name, T& field) {
        if (mode == Mode::Write) {
            map.emplace_back(name, ToValue(field));
        } else if (const auto* value = Find(name)) {
            FromValue(*value, field, name);
        }
        return *this;
    }

private:
    template <class T>
    static Value ToValue(T& field) {
        if constexpr (std::is_enum_v<T>) {
            return static_cast<int>(field);
        } else if constexpr (IsSharedRecord<T>) {
            return field ? Value(std::static_pointer_cast<Record>(field)) : Value();
        } else if constexpr (std::is_base_of_v<Record, T>) {
            ValueMap inner;
            Fields fields(Mode::Write, inner);
            field.Visit(fields);
            return inner;
        } else if constexpr (IsFieldList<T>) {
            ValueList list;
            list.reserve(field.size());
            for (auto&& item : field) list.push_back(ToValue(item));
            return list;
        } else {
            return field;
        }
    }
    template <class T>
    static void FromValue(const Value& value, T& field, std::string_view name) {
        if constexpr (std::is_same_v<T, Value>) {
            field = value;
        } else if constexpr (std::is_enum_v<T>) {
            if (value.Is<int>()) field = static_cast<T>(value.As<int>());
            else Mismatch(name);
        } else if constexpr (IsSharedRecord<T>) {
            if (value.IsNone()) field = nullptr;
            else if (auto record = value.AsRecord<typename T::element_type>()) field = record;
            else Mismatch(name);
        } else if constexpr (std::is_base_of_v<Record, T>) {
            if (!value.Is<ValueMap>()) return Mismatch(name);
            auto inner = value.As<ValueMap>();
            Fields fields(Mode::Read, inner);
            field.Visit(fields);
            field.OnLoaded();
        } else if constexpr (IsFieldList<T>) {
            if (!value.Is<ValueList>()) return Mismatch(name);
            field.clear();
            for (const auto& item : value.As<ValueList>()) {
                typename T::value_type element{};
                FromValue(item, element, name);
                field.push_back(std::move(element));
            }
        } else {
            if (value.Is<T>()) field = value.As<T>();
            else Mismatch(name);
        }
    }
    const Value* Find(std::string_view name);
    /// Logs that the field keeps its initial value.
    static void Mismatch(std::string_view name);

    Mode mode;
    ValueMap& map;
    std::size_t next = 0;  // where the next field is expected
};

}  // namespace Engine
