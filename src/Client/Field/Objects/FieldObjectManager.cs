/*
 * Keeps a map's table-defined objects in two lists: those already shown, and those still waiting
 * for their time or quest. ResetFieldObjects fills both and loads the assets, Update moves waiting
 * objects to the shown ones or drops them as time passes, and SetQuestState removes those that a
 * quest rules out. Quest states are cached across maps until the character leaves.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static AssetBundleManager;

/// <summary>Objects that are on a map for a limited time, or only before or after a quest.</summary>
public sealed class FieldObjectManager
{
    readonly List<FieldObjectController> fieldObjectList = [];
    /// <summary>
    /// An entry has no controller until its asset is loaded, so every use must allow for null.
    /// </summary>
    readonly List<FieldObjectAppearConditionsController> mightObjectList = [];
    readonly Dictionary<int, bool> m_quest_clear_states = [];

    public GameEvent<FieldObjectController> onAdd { get; } = new();

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => SceneManager.fieldObjectManager.ClearQuestCache());

    /// <summary>Removes the objects of the previous map and loads those of the new one.</summary>
    public IEnumerator ResetFieldObjects(int map_no)
    {
        ClearObjectData();
        var things = GlobalResources.instance.fieldObjectData.FindAll(map_no, Now);
        foreach (var quest in things.quest_ids)
        {
            // Asks the quest data once per quest; afterwards SetQuestState keeps the entry
            // current.
            if (!m_quest_clear_states.ContainsKey(quest))
                m_quest_clear_states[quest] = GameSystem.inst.questData.CheckQuestClear(quest);
        }

        var suffix = SceneManager.inst.graphicConfig.LowFieldObjectSuffix;
        var loads = new List<TaskHandle>();
        foreach (var thing in things.placement_elements)
        {
            // The condition can also be null, and then the object goes to the waiting list just as
            // with false.
            if (thing.IsClearQuestStateCondition(thing.quest_id, IsCleared(thing)) == true)
                loads.Add(ArrangementObject(thing, suffix));
            else
                Wait(thing);
        }
        foreach (var thing in things.might_elements)
            Wait(thing);
        foreach (var waiting in mightObjectList)
            loads.Add(ArrangementHideObject(waiting, suffix));
        // All loads have been started by now, so they run side by side and this loop merely waits
        // for the last.
        foreach (var load in loads)
            yield return load;
    }

    public void SetQuestState(int quest_id, bool is_cleard)
    {
        m_quest_clear_states[quest_id] = is_cleard;
        RemoveWaiting(thing => !thing.SetQuestState(quest_id, is_cleard));
        // Compares with false because null means that the quest does not concern the object, which
        // then stays.
        Remove(thing => thing.element.IsClearQuestStateCondition(quest_id, is_cleard) == false);
    }

    public void ClearQuestCache() => m_quest_clear_states.Clear();

    public void ClearObjectData()
    {
        Remove(_ => true);
        RemoveWaiting(_ => true);
    }

    /// <summary>Runs once a frame. Objects appear and disappear by the server's time.</summary>
    public void Update()
    {
        if (fieldObjectList.Count + mightObjectList.Count > 0)
            Update(Now);
    }

    void Update(DateTime now)
    {
        // Runs backwards, so that RemoveAt does not shift the entries still to be visited.
        for (var i = fieldObjectList.Count - 1; i >= 0; i--)
        {
            if (fieldObjectList[i] is { } thing && thing.element.IsPastEndTime(now))
            {
                fieldObjectList.RemoveAt(i);
                thing.Delete();
            }
        }
        for (var i = mightObjectList.Count - 1; i >= 0; i--)
        {
            var waiting = mightObjectList[i];
            if (!waiting.SetNowTime(now))
            {
                waiting.controller?.Delete();
                mightObjectList.RemoveAt(i);
            }
            else if (waiting is { is_clear_conditions: true, controller: { } thing })
            {
                // Until the asset is loaded, an object whose conditions are met stays in the list
                // and is tried again next frame. Once moved, its end time is first checked in the
                // next update.
                mightObjectList.RemoveAt(i);
                thing.Appear();
                Show(thing);
            }
        }
    }

    TaskHandle ArrangementObject(FieldObjectElement target, string low_suffix) => AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
    {
        if (asset is SceneObject resource)
            Show(FieldObjectController.Create(resource, target));
    }, target.resource_path + low_suffix, LoadPriority.Height, CacheLifeTime.Scene);

    TaskHandle ArrangementHideObject(FieldObjectAppearConditionsController target, string low_suffix) => AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
    {
        // Does not add the object if the period in which it is visible has ended while it was loading.
        if (asset is not SceneObject resource || !mightObjectList.Contains(target))
            return;
        target.controller = FieldObjectController.Create(resource, target.element);
        // The object is loaded ahead of time and stays hidden until Update finds its conditions
        // met.
        target.controller.Hide();
    }, target.element.resource_path + low_suffix, LoadPriority.Normal, CacheLifeTime.Scene);

    void Show(FieldObjectController thing)
    {
        // Added before the event is raised, so that handlers find the object in the list.
        fieldObjectList.Add(thing);
        onAdd.Raise(thing);
    }

    void Wait(FieldObjectElement thing)
    {
        var waiting = new FieldObjectAppearConditionsController(thing);
        // Drops objects that can no longer appear. For example, with quest_state 0 and a cleared
        // quest SetQuestState returns false, whereas with quest_state 1 and an open quest it
        // returns true and the object waits.
        if (thing.quest_id == 0 || waiting.SetQuestState(thing.quest_id, IsCleared(thing)))
            mightObjectList.Add(waiting);
    }

    void Remove(Predicate<FieldObjectController> match)
    {
        // FindAll returns a new list, so removing entries does not disturb the loop.
        foreach (var thing in fieldObjectList.FindAll(match))
        {
            thing.Delete();
            fieldObjectList.Remove(thing);
        }
    }

    void RemoveWaiting(Predicate<FieldObjectAppearConditionsController> match)
    {
        foreach (var thing in mightObjectList.FindAll(match))
        {
            // If the asset is still loading there is nothing to delete; ArrangementHideObject then
            // finds the entry gone and creates nothing.
            thing.controller?.Delete();
            mightObjectList.Remove(thing);
        }
    }

    /// <summary>
    /// A quest without a cached state counts as not cleared.
    /// </summary>
    bool IsCleared(FieldObjectElement thing) => m_quest_clear_states.GetValueOrDefault(thing.quest_id);
}
