/*
 * Maps the words of server commands to calls on a character. Register runs when the module is
 * loaded and fills the table, partly through RegisterBufs and RegisterValues. Each entry goes
 * through Add, which wraps it in a lookup of the character by seat, so the entries themselves can
 * rely on having a character. As argument 0 is the seat, the values of a command start at 1.
 */
using System.Runtime.CompilerServices;
using static NetManager;

/// <summary>
/// Commands by which the server controls a character. The first argument is the character's seat number (its ID on the current map); if no
/// character has it, nothing happens.
/// </summary>
static class CharacterCommands
{
    [ModuleInitializer]
    internal static void Register()
    {
        RegisterBufs();
        RegisterValues();
        // The duration is optional: with the seat alone, the length is 1 and 0 is passed.
        Add("invincibel", (character, args) => character.InvincibleStart(args.Length > 1 ? args.Float(1) : 0, force: true));
        Add("SetPlType", (character, args) => character.playerType = (GameConstants.PlayerType)args.Int(1));
        Add("test_set_owner", (character, args) => character.ownerSeatId = args.Seat(1));
        // This word and the next one do the same, so a change to one usually belongs in both.
        Add("SetPlFoSeCo", (character, args) => character.force_send_collision = args.Bool(1));
        Add("test_set_focol", (character, args) => character.force_send_collision = args.Bool(1));
        Add("forcekill", (character, _) => character.Kill());
        // The vector takes up arguments 1 to 3, which is why the next number is argument 4.
        Add("blow", (character, args) => character.StartBlowed(args.Vector(1), args.Float(4)));
        Add("SetPlDirection", (character, args) => character.Transform.Rotation = Angles.Look(args.Vector(1)));
    }

    // Buffs that last for some seconds. Some of the values are in percent.
    static void RegisterBufs()
    {
        // Percent first, then seconds: the arguments 30 and 5 give a buff of 0.3 for 5 seconds.
        Add("upSpeedRate", (character, args) => character.SetSpeedBuf(args.Float(1) / 100, args.Float(2)));
        Add("upCastSpeedRate", (character, args) => character.SetCastSpeedBuf(args.Float(1) / 100, args.Float(2)));
        Add("upAttackSpeedRate", (character, args) => character.SetAttackSpeedBuf(args.Float(1) / 100, args.Float(2)));
        Add("upScaleRate", (character, args) => character.SetScalseBuf(args.Float(1) / 100, args.Float(2)));
        // Sets the same buff as upSpeedRate, but takes the value as a fraction, so 0.3 here equals
        // 30 there. It has no duration argument and practically never runs out.
        Add("speedset", (character, args) => character.SetSpeedBuf(args.Float(1), float.MaxValue));
        // The order is reversed here: the time comes first and the percentage second.
        Add("hide", (character, args) => character.SetBuf_HideRestTimeWalkRate(time: args.Float(1), walkRate: args.Float(2) / 100));
    }

    // Values that stay until the server sets them again.
    static void RegisterValues()
    {
        // The values in this method are passed on as they arrive, without a division by 100.
        Add("setAttackSpeed", (character, args) => character.SetServerStatus_attackSpeed(args.Float(1)));
        Add("setCoolSpeed", (character, args) => character.SetServerStatus_coolSpeed(args.Float(1)));
        Add("setCastSpeed", (character, args) => character.SetServerStatus_castSpeed(args.Float(1)));
        Add("setChargeSpeed", (character, args) => character.SetServerStatus_chargeSpeed(args.Float(1)));
        Add("setRangeRate", (character, args) => character.SetServerStatus_rangeRate(args.Float(1)));
        Add("setCollisionRate", (character, args) => character.SetServerStatus_collisionRate(args.Float(1)));
        Add("setMoveSpeed", (character, args) => character.SetServerStatus_moveSpeed(args.Float(1)));
        Add("setAvatarScale", (character, args) => character.SetServerStatus_avatarScale(args.Float(1)));
        // Goes to a different setter than setMoveSpeed, so the two speeds are set independently.
        Add("setBaseMoveSpeed", (character, args) => character.SetPassib_moveSpeed(args.Float(1)));
        Add("setHidding", (character, args) => character.SetServerStatus_hidding(args.Bool(1)));
        Add("sp_costAdd", (character, args) => character.SetFinalStatus_SpCostAdd(args.Int(1)));
        Add("sp_costAdd_rate", (character, args) => character.SetFinalStatus_SpCostAddRate(args.Float(1)));
        Add("set_rollong_bonus", (character, args) => character.SetFinalStatus_RollingInvincibleTimeAdd(args.Float(1)));
        Add("set_rollong_penalty", (character, args) => character.SetFinalStatus_RollingCoolTimeAdd(args.Float(1)));
        Add("setScale", (character, args) => character.SetFinalStatus_vipCharaScaleAdd(args.Float(1)));
        // Only 1 turns this on; any other number turns it off.
        Add("superarmor", (character, args) => character.SetFinalStatus_SuperArmorEnable(args.Int(1) == 1));
    }

    /// <summary>
    /// The character is looked up when the command arrives, not when it is registered, so the
    /// command reaches whoever has the seat at that moment. Without a character, the remaining
    /// arguments are not even parsed.
    /// </summary>
    static void Add(string word, Action<FieldPlayerController, string[]> act) => AddCommand(word, args =>
    {
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(args.Seat(0)) is { } character)
            act(character, args);
    });
}
