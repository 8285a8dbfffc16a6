/*
 * Checks that what is saved comes back the same, and that damaged or unsuitable data is refused
 * without harm. Values and records go through ValueCodec in memory, with small record classes that
 * describe their fields in Visit for both writing and reading. Files, DataFile and Preferences
 * work in a temporary folder that is made the user folder before each test and removed after it.
 * Statics::ResetAll plays the part of a restart, since what is asked for afterwards has to come
 * from disk. Several tests also count log messages, so that a problem is neither hidden nor told
 * twice.
 */
#include <chrono>
#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>
#include <random>
#include <thread>

#include "engine/storage/DataFile.h"
#include "engine/storage/FileHeader.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/Record.h"
#include "engine/storage/ValueCodec.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

// The gap before 7 shows that the enumerator's value survives, not its position.
enum class Fabric { Cotton, Wool = 7 };

class Label : public Record {
public:
    std::string text;
    // May be shared with other records or lead back to this one, which the codec has to cope with.
    std::shared_ptr<Label> next;
    void Visit(Fields& fields) override { fields("text", text)("next", next); }
};

class SmallLabel : public Label {
public:
    int size = 0;
    int timesLoaded = 0;
    std::string textWhenLoaded;
    void Visit(Fields& fields) override {
        // The inherited fields come first and go to the same Fields, so a SmallLabel is saved as
        // one flat record.
        Label::Visit(fields);
        fields("size", size);
    }
    void OnLoaded() override {
        ++timesLoaded;
        // Reads through next to show whether the references are already filled in by the time
        // OnLoaded is called.
        textWhenLoaded = next ? next->text : "";
    }
};

// Not registered in SetUp, yet it can be saved inside a Garment: it is held by value there, so the
// field itself gives its class.
class Price : public Record {
public:
    float amount = 1.5f;
    void Visit(Fields& fields) override { fields("amount", amount); }
};

// Has a field of each sort that Visit must accept: enumeration, nested record, lists of records,
// of pointers, of flags and of strings, and a free value.
class Garment : public Record {
public:
    Fabric fabric = Fabric::Cotton;
    Price price;
    std::vector<Price> offers;
    std::vector<std::shared_ptr<Label>> labels;
    std::vector<bool> worn;
    std::vector<std::string> names;
    Value extra;
    void Visit(Fields& fields) override {
        fields("fabric", fabric)("price", price)("offers", offers)("labels", labels)("worn", worn)("names", names);
        fields("extra", extra);
    }
};

// Left out of the registrations in SetUp on purpose, to stand for a record that can't be saved.
class Unregistered : public Record {
public:
    void Visit(Fields&) override {}
};

class StorageTest : public EngineTest {
protected:
    void SetUp() override {
        // Registration has to come before records of these classes are encoded or decoded behind a
        // pointer, because their class must be found again when reading.
        RecordType::Register<Label>("Test.Label");
        RecordType::Register<SmallLabel>("Test.SmallLabel");
        RecordType::Register<Garment>("Test.Garment");
        // The process number keeps test programs that run at the same time out of each other's
        // folder.
        folder = std::filesystem::temp_directory_path() / ("storage-test-" + std::to_string(getpid()));
        // Clears what an earlier process with the same number may have left, as FileCount relies
        // on an empty start.
        std::filesystem::remove_all(folder);
        Files::SetUserData(folder);
    }
    void TearDown() override {
        Statics::ResetAll();  // waits for what is still being written there
        std::filesystem::remove_all(folder);
    }
    // Counts the entries directly in the folder, not those in folders below it.
    std::size_t FileCount() const {
        return static_cast<std::size_t>(std::distance(std::filesystem::directory_iterator(folder), {}));
    }
    // A failed decoding makes value() throw, so the test fails here rather than comparing nothing.
    static Value Copy(const Value& value) { return ValueCodec::Decode(ValueCodec::Encode(value)).value(); }

    std::filesystem::path folder;
};

TEST_F(StorageTest, SavedValuesKeepTheirType) {
    // Holds one value of each kind in the order of the alternatives in Value, because the loop
    // below expects the value at place i to have index i. A new kind belongs at its matching
    // place.
    const ValueList all{Value(),
                        true,
                        -7,
                        std::int64_t{1} << 40,
                        0.1f,
                        0.1,
                        "text",
                        Bytes{0, 255},
                        Vec2(1, 2),
                        Vec3(1, 2, 3),
                        Vec4(1, 2, 3, 4),
                        Quat(4, 1, 2, 3),
                        EnumValue{"Fabric", 7},
                        DateTime{638'000'000'000'000'000},
                        ValueList{1, "two"},
                        ValueMap{{"b", 1}, {"a", ValueList{}}}};
    const auto copy = Copy(all).As<ValueList>();
    ASSERT_EQ(copy.size(), all.size());
    for (std::size_t i = 0; i < all.size(); ++i) EXPECT_EQ(copy[i].Held().index(), i);
    // 2 to the power of 40 does not fit into 32 bits, so a shortened number would be noticed.
    EXPECT_EQ(copy[3].As<std::int64_t>(), std::int64_t{1} << 40);
    EXPECT_EQ(copy[4].As<float>(), 0.1f);
    EXPECT_EQ(copy[7].As<Bytes>(), (Bytes{0, 255}));
    EXPECT_EQ(copy[11].As<Quat>(), Quat(4, 1, 2, 3));
    EXPECT_EQ(copy[12].As<EnumValue>(), (EnumValue{"Fabric", 7}));
    EXPECT_EQ(copy[14].As<ValueList>()[1].As<std::string>(), "two");
    // The map keeps the order in which it was written: "b" stays before "a".
    EXPECT_EQ(copy[15].As<ValueMap>()[0].first, "b");
    // A whole number is not quietly turned into a float. Asking for the wrong kind throws.
    EXPECT_THROW(copy[2].As<float>(), WrongKind);
}

TEST_F(StorageTest, SavedRecordsKeepTheirClassAndSharedReferences) {
    const auto shared = std::make_shared<Label>();
    shared->text = "wash cold";
    const auto small = std::make_shared<SmallLabel>();
    small->size = 3;
    small->next = shared;
    const auto garment = std::make_shared<Garment>();
    garment->fabric = Fabric::Wool;
    garment->price.amount = 20;
    garment->offers.resize(2);
    garment->labels = {small, nullptr, shared};
    garment->worn = {true, false};
    garment->names = {"coat"};
    garment->extra = Vec3(1);

    // The shared label can be reached in three ways: through small, as the third label and as the
    // second item of this list. One call encodes them all, so it can be written once and referred
    // to.
    const auto copy = Copy(ValueList{garment, shared}).As<ValueList>();
    const auto read = copy[0].AsRecord<Garment>();
    ASSERT_TRUE(read);
    EXPECT_EQ(read->fabric, Fabric::Wool);
    EXPECT_EQ(read->price.amount, 20);
    EXPECT_EQ(read->offers.size(), 2u);
    EXPECT_EQ(read->worn, garment->worn);
    EXPECT_EQ(read->names, garment->names);
    EXPECT_EQ(read->extra.As<Vec3>(), Vec3(1));
    // The list is declared with Label, so the cast succeeds only if the derived class was saved as
    // well.
    const auto readSmall = std::dynamic_pointer_cast<SmallLabel>(read->labels.at(0));
    ASSERT_TRUE(readSmall);
    EXPECT_EQ(readSmall->size, 3);
    EXPECT_EQ(readSmall->timesLoaded, 1);
    EXPECT_EQ(readSmall->textWhenLoaded, "wash cold");
    EXPECT_EQ(read->labels[1], nullptr);
    // Compares pointers, not contents: all three ways must lead to one object again, not to equal
    // copies.
    EXPECT_EQ(read->labels[2], readSmall->next);
    EXPECT_EQ(read->labels[2], copy[1].AsRecord<Label>());
    EXPECT_TRUE(logged.empty());
}

TEST_F(StorageTest, FieldsSavedWithAnotherTypeKeepTheirInitialValue) {
    // No field is called "gone", so that entry is passed over without a message. A number can't
    // fill the string "text", which accounts for the one message expected below, while "size" is
    // still read.
    ValueMap old{{"gone", 1}, {"text", 5}, {"size", 9}};
    SmallLabel label;
    label.text = "initial";
    Fields fields(Fields::Mode::Read, old);
    label.Visit(fields);
    EXPECT_EQ(label.text, "initial");
    EXPECT_EQ(label.size, 9);
    EXPECT_EQ(logged.size(), 1u);
}

TEST_F(StorageTest, UnsavableValuesAreLeftOutAndLogged) {
    const auto loop = std::make_shared<Label>();
    loop->text = "loop";
    loop->next = std::make_shared<Label>();
    // The two labels now own each other, so writing them naively would not end.
    loop->next->next = loop;
    Value deep = 1;
    // Wraps the number in 1000 lists, one inside the other. Moving keeps each step from copying
    // everything built so far.
    for (int i = 0; i < 1000; ++i) deep = ValueList{std::move(deep)};
    // Each is written in a list of its own, yet together they would be a chain too long to destroy.
    ValueList chain;
    std::shared_ptr<Label> last;
    for (int i = 0; i < 1000; ++i) {
        const auto next = std::make_shared<Label>();
        // Each label points to the one made before it, so the last leads through 999 others.
        next->next = last;
        chain.emplace_back(last = next);
    }

    const auto copy = Copy(ValueList{loop, deep, chain, std::make_shared<Unregistered>(), "rest"}).As<ValueList>();
    // The loop is cut where it would return to its first label, and the rest of it is kept.
    EXPECT_EQ(copy[0].AsRecord<Label>()->next->next, nullptr);
    EXPECT_TRUE(copy[1].Is<ValueList>());
    EXPECT_EQ(copy[2].As<ValueList>().size(), 1000u);
    // A record that can't be saved leaves an empty value in its place, so "rest" is still found at
    // index 4.
    EXPECT_TRUE(copy[3].IsNone());
    EXPECT_EQ(copy[4].As<std::string>(), "rest");
    EXPECT_GE(logged.size(), 4u);
    // Breaks the circle of shared pointers, which would otherwise keep both labels alive for good.
    loop->next->next = nullptr;
}

TEST_F(StorageTest, DamagedBytesAreRejected) {
    const Bytes good = ValueCodec::Encode(ValueList{1, "two", 3.0});
    for (std::size_t i = 0; i < good.size(); ++i) {
        auto bad = good;
        // Changes a single bit in each byte in turn, those of the header included.
        bad[i] ^= 0x10;
        std::string problem;
        EXPECT_FALSE(ValueCodec::Decode(bad, &problem)) << "byte " << i;
        EXPECT_FALSE(problem.empty());
        // Every shorter beginning is refused too, from no bytes at all up to all but the last.
        EXPECT_FALSE(ValueCodec::Decode(Bytes(good.begin(), good.begin() + static_cast<std::ptrdiff_t>(i))));
    }
}

/// Damage that the checksum doesn't catch, because it was made on purpose: whatever is read from it must be valid.
TEST_F(StorageTest, ForgedBytesDoNotCrashTheDecoder) {
    // Forged data brings up many messages, which matter neither to this test nor to its speed.
    Log::SetSink([](LogLevel, const std::string&) {});
    const auto label = std::make_shared<SmallLabel>();
    label->next = std::make_shared<Label>();
    const auto garment = std::make_shared<Garment>();
    garment->labels = {label, label->next};
    garment->offers.resize(2);
    const Bytes seed = ValueCodec::Encode(ValueList{
        garment, label, ValueMap{{"a", Bytes{1, 2, 3}}, {"b", EnumValue{"E", 1}}}, ValueList{1, 2.0f, "three", true}});

    // A fixed seed repeats the same forgeries in each run, so a failure can be found again.
    std::mt19937 random(1);
    // Gives 0 up to count - 1, so count must not be 0.
    const auto below = [&random](std::size_t count) { return random() % count; };
    constexpr std::uint8_t Telling[] = {0, 1, 2, 14, 15, 16, 17, 127, 128, 255};
    int survived = 0;
    for (int i = 0; i < 300'000; ++i) {
        Bytes forged = seed;
        for (auto changes = 1 + below(4); changes > 0; --changes) {
            // Changes stay behind the header, which Seal renews further down.
            const auto at = FileHeader::Size + below(forged.size() - FileHeader::Size);
            const auto place = forged.begin() + static_cast<std::ptrdiff_t>(at);
            switch (below(5)) {
                case 0: forged[at] = Telling[below(std::size(Telling))]; break;
                case 1: forged[at] = static_cast<std::uint8_t>(random()); break;
                // With 10 bytes from here to the end this removes 0 to 9 of them. At least one
                // byte therefore stays behind the header, which the next call of below needs.
                case 2: forged.erase(place, place + static_cast<std::ptrdiff_t>(below(forged.size() - at))); break;
                // Puts a whole valid body into the middle, so that lengths and references no
                // longer fit what follows them.
                case 3: forged.insert(place, seed.begin() + FileHeader::Size, seed.end()); break;
                case 4: forged.insert(place, 1 + below(8), static_cast<std::uint8_t>(random())); break;
            }
            if (forged.size() == FileHeader::Size) break;
        }
        // Must come after the last change, because it makes the header agree with the forged bytes
        // and lets them past the checksum.
        FileHeader::Seal(forged);
        if (const auto value = ValueCodec::Decode(forged)) {
            ++survived;
            // Encoding visits the whole value again, so an invalid part that decoding let through
            // would show here.
            ValueCodec::Encode(*value);
        }
    }
    EXPECT_GT(survived, 1000) << "the cases must reach past the first check";
}

TEST_F(StorageTest, FilesAreReplacedCompletelyOrNotAtAll) {
    // The folder "Saves" does not exist yet and has to be made by Replace.
    const auto file = folder / "Saves" / "Save 0.sav";
    ASSERT_TRUE(Files::Replace(file, std::string("old")));
    std::vector<std::thread> writers;
    for (char letter = 'a'; letter < 'e'; ++letter) {
        // Each thread writes one letter 100,000 times, so a mixture of two writers would be
        // visible. The letter is captured by value as the loop goes on changing it.
        writers.emplace_back([=] { Files::Replace(file, std::string(100'000, letter)); });
    }
    for (auto& writer : writers) writer.join();
    const auto text = Files::ReadText(file).value();
    // Any of the four may have come last. What counts is that the file is complete and of one
    // letter.
    EXPECT_EQ(text, std::string(100'000, text[0]));
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(file.parent_path()), {}), 1) << "leftovers";

    // What a power cut left; the recent one may belong to another process.
    const auto left = file.parent_path() / "Save 0.sav.new-aaaaaa",
               young = file.parent_path() / "Save 0.sav.new-bbbbbb";
    std::ofstream(left) << "half";
    std::ofstream(young) << "half";
    // Two hours make this leftover old enough to be cleared by the next Replace, while the one
    // just written has to stay.
    std::filesystem::last_write_time(left, std::filesystem::file_time_type::clock::now() - std::chrono::hours(2));
    Files::Replace(file, text);
    EXPECT_FALSE(std::filesystem::exists(left));
    EXPECT_TRUE(std::filesystem::exists(young));

    EXPECT_FALSE(Files::Replace(file / "below", text)) << "a file is no folder";
    EXPECT_EQ(logged.size(), 1u);
    EXPECT_FALSE(Files::Read(folder)) << "a folder is no file";
    EXPECT_FALSE(Files::Read(folder / "none"));
}

TEST_F(StorageTest, BrokenDataFilesAreLoggedAndReadAsEmpty) {
    Files::Replace(folder / "broken.json", std::string("{\"price\": }"));
    Files::Replace(folder / "good.json", std::string("{\"price\": 3}"));
    Files::Replace(folder / "list.json", std::string("[3]"));
    // Text that can't be parsed, a missing file and a list where an object is wanted all give an
    // object, so callers can look up entries without checking first.
    EXPECT_TRUE(DataFile::Load(folder / "broken.json").is_object());
    EXPECT_TRUE(DataFile::Load(folder / "none.json").is_object());
    EXPECT_EQ(DataFile::Load(folder / "good.json")["price"], 3);
    EXPECT_EQ(DataFile::LoadList(folder / "list.json").size(), 1u);
    EXPECT_TRUE(DataFile::Load(folder / "list.json").is_object());
    // One message for each of the three failures, in the order of the calls. The two good reads
    // add none.
    ASSERT_EQ(logged.size(), 3u);
    EXPECT_NE(logged[0].find("broken.json"), std::string::npos);
    EXPECT_NE(logged[1].find("none.json"), std::string::npos);
    EXPECT_NE(logged[2].find("list.json"), std::string::npos);
}

TEST_F(StorageTest, PreferencesSurviveARestart) {
    Preferences::SetInt("level", 3);
    Preferences::SetFloat("volume", 0.1f);
    Preferences::SetString("name", "Ömer \"O\"");
    Preferences::Save();
    // Drops the values held in memory, so those checked below were read from the file.
    Statics::ResetAll();
    EXPECT_EQ(Preferences::GetInt("level"), 3);
    EXPECT_EQ(Preferences::GetFloat("volume"), 0.1f);
    EXPECT_EQ(Preferences::GetString("name"), "Ömer \"O\"");
    EXPECT_FALSE(Preferences::Has("none"));
    EXPECT_EQ(Preferences::GetInt("none", 8), 8);
    // The entry exists but is a string, so the caller's default is returned as if it were missing.
    EXPECT_EQ(Preferences::GetInt("name", 8), 8) << "another type";
}

TEST_F(StorageTest, BrokenPreferencesAreSetAside) {
    constexpr int Deep = 1'000'000;
    // Well-formed JSON, but nested a million deep: reading or destroying it by recursion could use
    // up the stack. It has to be refused like the text that breaks off.
    const auto nested = "{\"level\": " + std::string(Deep, '[') + std::string(Deep, ']') + "}";
    // Starts with preferences.json itself. Each round sets one broken file aside, so the folder
    // holds 2 files after the first and 3 after the second.
    std::size_t files = 1;
    for (const auto& text : {std::string("{\"level\": 3"), nested}) {
        logged.clear();
        Files::Replace(folder / "preferences.json", text);
        // The reset comes after the file was replaced, so that the next question reads the broken
        // text and not values from memory.
        Statics::ResetAll();
        EXPECT_FALSE(Preferences::Has("level"));
        EXPECT_EQ(logged.size(), 1u);
        Preferences::SetInt("level", 4);
        Preferences::Save();
        Statics::ResetAll();
        EXPECT_EQ(Preferences::GetInt("level"), 4);
        // A second broken file must not overwrite the first that was set aside.
        EXPECT_EQ(FileCount(), ++files) << "each is kept";
    }
}

}  // namespace
}  // namespace Engine
