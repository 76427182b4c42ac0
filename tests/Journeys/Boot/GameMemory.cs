using System.Collections;
using System.Globalization;
using System.Reflection;
using GELM;

/// <summary>
/// Snapshot of the values of all variables that the game holds in memory, by their paths. Tables and rendered objects are left out.
/// </summary>
public static class GameMemory
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Assembly[] Game = [typeof(GlobalResources).Assembly, typeof(GameWindows).Assembly];

    /// <summary>Variables that keep their values for all characters on purpose: caches, and settings of the machine.</summary>
    static readonly string[] Caches =
    [
        "ConnectingDialogControl._inst", "FieldPlayerController.lastFrameCount", "FieldPlayerController.part", "FieldPlayerController.st_calc_ground",
        "FieldPlayerController.sweep", "GameConstants.KeptValues", "GuidelineManager._lineObject", "HelpBookManager.inst.HelpFlagDict",
        "InformTextWindow._instance.contentKeyNo", "InformTextWindow._instance.poolContentQueue", "PlayerController.inst._damageBones",
        "PlayerController.inst._idleFrame", "PlayerController.inst.damage_area_dataS", "RouteFinder._search", "WalkMap._now",
        "SceneManager.effectManager.templates", "SceneManager.mobManager.monsterModels", "SceneManager.uiSoundManager.loadedList", "StringTable.Sources",
        // Times of past events. They are not compared, because they no longer matter.
        "InformTextWindow._instance.nextLineAt", "PlayerController.inst.emotionEndTime", "PlayerController.inst.m_sent_time", "SceneManager.voiceSoundMnaager.m_DeleteCheckTime",
    ];

    public static Dictionary<string, string> Read()
    {
        var found = new Dictionary<string, string>();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var queue = new Queue<(object Thing, string Path)>();
        foreach (var type in Game.SelectMany(part => part.GetTypes()).Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<')))
        {
            foreach (var field in type.GetFields(Own).Where(field => field is { IsStatic: true, IsLiteral: false }))
                Add(field.GetValue(null), $"{type.Name}.{NameOf(field)}");
        }
        while (queue.TryDequeue(out var entry))
        {
            for (var type = entry.Thing.GetType(); type is not null && Game.Contains(type.Assembly); type = type.BaseType)
            {
                foreach (var field in type.GetFields(Own).Where(field => !field.IsStatic))
                    Add(field.GetValue(entry.Thing), $"{entry.Path}.{NameOf(field)}");
            }
        }
        return found;

        void Add(object? thing, string path)
        {
            if (Caches.Contains(path))
                return;
            switch (thing)
            {
                // Leaves out other characters on the map, because they change with each visit.
                case FieldPlayerController and not PlayerController:
                case null or Delegate or Type or MemberInfo or DataAbstract or IEnumerator or UIPanel:
                    break;
                // Compares only the IDs of table rows, because some of their values are computed when they are first read.
                case SkillItemElement skill:
                    found[path] = $"{skill.skill_item_no}";
                    break;
                case string or IFormattable:
                    found[path] = Convert.ToString(thing, CultureInfo.InvariantCulture)!;
                    break;
                case bool is_true:
                    found[path] = $"{is_true}";
                    break;
                case IDictionary pairs:
                    found[path + ".Count"] = $"{pairs.Count}";
                    foreach (DictionaryEntry pair in pairs)
                        Add(pair.Value, $"{path}[{pair.Key}]");
                    break;
                case IEnumerable items when thing is Array || !Game.Contains(thing.GetType().Assembly):
                    var count = 0;
                    foreach (var item in items)
                        Add(item, $"{path}[{count++}]");
                    found[path + ".Count"] = $"{count}";
                    break;
                default:
                    if (Game.Contains(thing.GetType().Assembly) && (thing.GetType().IsValueType || seen.Add(thing)))
                        queue.Enqueue((thing, path));
                    break;
            }
        }
    }

    static string NameOf(FieldInfo field) => field.Name.Trim('<').Replace(">k__BackingField", "");
}
