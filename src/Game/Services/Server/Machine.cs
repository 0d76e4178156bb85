using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Latchlight;

/// <summary>Describes the computer for the reports.</summary>
static class Machine
{
    const int Megabyte = 1 << 20;

    static readonly Lazy<(string Model, string Processor)> names = new(() =>
    {
        if (OperatingSystem.IsWindows()) return (FromRegistry("BIOS", "SystemProductName"), FromRegistry(@"CentralProcessor\0", "ProcessorNameString"));
        string processor = Lines("/proc/cpuinfo").FirstOrDefault(line => line.StartsWith("model name"), "").Split(": ")[^1];
        return (Lines("/sys/class/dmi/id/product_name").FirstOrDefault(""), processor);
    });

    public static Device Describe() => new()
    {
        DeviceModel = names.Value.Model,
        OperatingSystem = RuntimeInformation.OSDescription,
        ProcessorType = names.Value.Processor,
        SystemMemorySize = $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte}",
        GraphicsDeviceName = "none", // the game paints on the processor
        GraphicsMemorySize = "0",
    };

    /// <summary>The computer, and how the game has run in this level.</summary>
    public static Device DescribeRun()
    {
        var device = Describe();
        long reserved = GC.GetGCMemoryInfo().TotalCommittedBytes, allocated = Math.Min(GC.GetTotalMemory(false), reserved);
        device.TotalReservedMemory = reserved / Megabyte;
        device.TotalAllocatedMemory = allocated / Megabyte;
        device.TotalUnusedReservedMemory = (reserved - allocated) / Megabyte;
        (device.AvgFPS, device.MinFPS) = ((int)Math.Round(QVManager.instance.fpsav), (int)Math.Round(QVManager.instance.minfps));
        return device;
    }

    [System.Runtime.Versioning.SupportedOSPlatform("windows")]
    static string FromRegistry(string key, string name) =>
        Registry.GetValue($@"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\{key}", name, "") as string ?? "";

    static IEnumerable<string> Lines(string file) => File.Exists(file) ? File.ReadLines(file) : [];
}
