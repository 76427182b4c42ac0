using System.Runtime.CompilerServices;

/// <summary>Remembers of which kinds there is new mail.</summary>
public static class MailNotifyWindow
{
    public enum NotifyType { Friend, GM, Guild, Alliance, Count }

    static readonly bool[] NotifyFlags = new bool[(int)NotifyType.Count];

    public static void SetNotifyFlag(int type, bool flag)
    {
        if (type >= 0 && type < NotifyFlags.Length)
            NotifyFlags[type] = flag;
    }

    public static void InitNotifyFlag() => Array.Clear(NotifyFlags);
    public static int GetNotifyTrueCount() => NotifyFlags.Count(flag => flag);

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(InitNotifyFlag);
}
