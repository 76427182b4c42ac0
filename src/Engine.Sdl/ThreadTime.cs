using System.Runtime.InteropServices;

namespace Engine.Sdl;

/// <summary>Processor time that the calling thread has used, without the time it spent waiting.</summary>
public static unsafe partial class ThreadTime
{
    const int LinuxClock = 3, MacClock = 16;
    const double Tick = 1e-7, Nanosecond = 1e-9;

    /// <summary>Seconds of processor time since the thread started.</summary>
    public static double Now
    {
        get
        {
            if (OperatingSystem.IsWindows())
            {
                long begun, ended, system, own;
                return GetTimes(GetThread(), &begun, &ended, &system, &own) == 0 ? 0 : (system + own) * Tick;
            }
            var time = stackalloc nint[2];
            return GetTime(OperatingSystem.IsMacOS() ? MacClock : LinuxClock, time) == 0 ? time[0] + time[1] * Nanosecond : 0;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, nint* time);

    [LibraryImport("kernel32", EntryPoint = "GetCurrentThread")]
    private static partial nint GetThread();

    [LibraryImport("kernel32", EntryPoint = "GetThreadTimes")]
    private static partial int GetTimes(nint thread, long* begun, long* ended, long* system, long* own);
}
