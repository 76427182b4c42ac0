/*
 * Turns the server's command "OnSwitch" into a running action on the map. The handler first ends
 * the actions that wait for this switch, then looks up the switch's row and starts a message,
 * effect, character, sound or music. Effects, characters and sounds arrive through callbacks, so
 * their action may begin later or not at all. Each action that does start goes through Take, which
 * attaches it to its object and hands it to SwitchConditionManager, where it counts as playing
 * until its object is gone.
 */
using System.Runtime.CompilerServices;
using static SwitchActionData;

/// <summary>Starts the action of a switch (an invisible area on the map), after the server has confirmed it.</summary>
public static class SwitchActionFactory
{
    const float UsualEffectTime = 10;

    /// <summary>
    /// Runs when the module is loaded, so the command is known without a call from elsewhere.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NetManager.AddCommand("OnSwitch", args =>
    {
        // A switch ends other actions even if it cannot start its own, for example a sound while the player has sounds switched off.
        SceneManager.switchConditionManager.ClearActionInActionStart(args.Int(0));
        AddAction(SceneManager.switchConditionManager.AddAction, args.Int(0));
    });

    /// <summary>Creates the action of a switch. The callback receives it once it is loaded, possibly some frames later.</summary>
    public static void AddAction(Action<int, ISwitchAction> dst, int id)
    {
        // For an unknown switch the callback is never called.
        if (GlobalResources.instance.switchActionData.Find(id) is not { } row)
            return;
        switch (row.action_type)
        {
            case ActionType.kMessage:
                Take(new SceneObject(nameof(SwitchActionMessage)), new SwitchActionMessage { textNo = Tell(row) });
                break;
            case ActionType.kEffect:
                SceneManager.effectManager.StartEffect(effect =>
                {
                    if (effect is null)
                        return;
                    // With kNone nothing else ends the effect, so it removes itself. Otherwise it
                    // stays until its action is cleared.
                    effect.autoDestroy = row.clear_condition == ClearCondition.kNone;
                    Place(effect.Object, row);
                    Take(effect.Object, new SwitchActionEffect());
                }, row.action_value, row.clear_condition == ClearCondition.kNone ? UsualEffectTime : 0);
                break;
            case ActionType.kNPC:
                if (int.TryParse(row.action_value, out var npcNo) && GlobalResources.instance.npcData.Find(npcNo) is { } person)
                    SceneManager.npcManager.AddNewNPCStart(npc =>
                    {
                        if (!npc.Exists())
                            return;
                        Place(npc.Object, row);
                        Take(npc.Object, new SwitchActionNPC());
                    }, person);
                break;
            case ActionType.kSE:
                SceneManager.soundManager.AddSound(sound =>
                {
                    if (sound is null)
                        return;
                    sound.isLoop = row.clear_condition != ClearCondition.kNone;
                    Take(sound.Object, new SwitchActionSE());
                }, row.action_value, row.action_position ?? PlayerController.inst.Transform.Position);
                break;
            case ActionType.kBGM:
                // The current clip must be read before the new music starts, because ClearAction
                // fades back to it.
                Take(new SceneObject(nameof(SwitchActionBGM)), new SwitchActionBGM { old_bgm_clip = SceneManager.soundManager.bgmAudioSource.Clip });
                SceneManager.soundManager.BgmCrossFade(row.action_value);
                break;
        }

        void Take(SceneObject thing, ISwitchAction action)
        {
            // The ID must be set before the action is handed over, because OnDestroy reports the
            // end under it.
            action.id = id;
            if (row.clear_condition == ClearCondition.kTime)
                thing.Add<SwitchActionTimer>().SetRestTime(row.clear_value);
            dst(id, thing.Add(action));
        }
    }

    /// <summary>
    /// Returns -1 if no text is shown, which tells ClearAction that there is none to delete. With
    /// kTime and a clear_value of 5 the text lasts 5 seconds; with other conditions it stays until
    /// it is deleted.
    /// </summary>
    static int Tell(SwitchActionElement row) => row.clear_condition == ClearCondition.kNone ? -1
        : InformTextWindow.ShowPersistentText(row.action_value, false, 1, 1, 1, 1, row.clear_condition == ClearCondition.kTime ? row.clear_value : float.MaxValue);

    static void Place(SceneObject thing, SwitchActionElement row)
    {
        if (row.action_position is { } position)
            thing.Transform.Position = position;
        if (row.angle is { } angle)
            thing.Transform.Rotation = Angles.Yaw(angle);
    }
}
