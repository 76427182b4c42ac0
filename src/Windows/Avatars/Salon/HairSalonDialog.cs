using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Visit to a hairdresser, who explains the salon to newcomers.</summary>
public sealed class HairSalonDialog : Component
{
    SalonWindowManager? _window;

    public static HairSalonDialog Create() => new SceneObject("hairSalonDialog").Add<HairSalonDialog>();

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.HairSalon, _ => Create().Object);

    protected override void OnStart() => StartTask(Visit());

    IEnumerator Visit()
    {
        if (CommonApi.LoadSalonIsFirst() == 0)
        {
            var isRead = false;
            yield return OkDialog.Create(read => isRead = read, StringTable.GetStringTable(HairSalonDialogUI1), StringTable.GetStringTable(HairSalonDialogUI2));
            if (!isRead)
            {
                Object.Destroy();
                yield break;
            }
            CommonApi.SaveSalonIsFirst(1);
        }
        _window = SalonWindowManager.Create(null);
        _window.OnDelete += () => Object.Destroy();
    }

    // Closes the salon's window if the player leaves the map in another way, for example when the party travels.
    protected override void OnDestroy()
    {
        if (_window.Exists())
            _window.Object.Destroy();
    }
}
