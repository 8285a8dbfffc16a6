/*
 * Runs the registered benchmarks, prints their counters beside the bounds set for them, and turns
 * the outcome into the exit code, so that a script can tell a missed bound from success.
 */
#include <benchmark/benchmark.h>

#include <cstdio>

namespace {

/// One line per figure, with the limit that it has to keep: a counter "x" and its "x_limit".
class LimitReporter : public benchmark::BenchmarkReporter {
public:
    // Returning false here would keep the benchmarks from running.
    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override {
        for (const auto& run : runs) {
            std::printf("%s\n", run.run_name.function_name.c_str());
            if (run.error_occurred) {
                std::printf("    FAILED: %s\n", run.error_message.c_str());
                failed = true;
            }
            for (const auto& [name, counter] : run.counters) {
                // Bounds are counters too; they are printed with the figure they belong to, not on
                // lines of their own.
                if (name.find("_limit") == std::string::npos && name.find("_least") == std::string::npos)
                    Print(run, name);
            }
        }
        std::fflush(stdout);
    }
    bool Failed() const { return failed; }

private:
    void Print(const Run& run, const std::string& name) {
        const double value = run.counters.at(name).value;
        const auto most = run.counters.find(name + "_limit");
        // The lower bound: times_real_time passes at its times_real_time_least of 50 or more. A
        // figure without bounds is just printed.
        const auto least = run.counters.find(name + "_least");
        std::printf("    %-28s %10.2f", name.c_str(), value);
        bool kept = true;
        if (most != run.counters.end()) {
            kept = value <= most->second.value;
            std::printf("   at most  %8.2f  %s", most->second.value, kept ? "ok" : "TOO MUCH");
        }
        if (least != run.counters.end()) {
            kept = value >= least->second.value;
            std::printf("   at least %8.2f  %s", least->second.value, kept ? "ok" : "TOO LITTLE");
        }
        std::printf("\n");
        // Stays set once it is true, whatever later figures do.
        failed |= !kept;
    }
    bool failed = false;
};

}  // namespace

int main(int argumentCount, char** arguments) {
    benchmark::Initialize(&argumentCount, arguments);
    LimitReporter reporter;
    benchmark::RunSpecifiedBenchmarks(&reporter);
    return reporter.Failed() ? 1 : 0;
}
