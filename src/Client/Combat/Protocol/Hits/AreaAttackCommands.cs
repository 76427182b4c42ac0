/*
 * Turns text commands from the server into attack collisions or buff icons. Register connects the
 * command words to their handlers when the module loads. The explosion handlers read positional
 * arguments, look up characters by seat and pass the result to Create, which generates the
 * collisions. The buff commands go through ShowBuff, which checks that the command is meant for
 * the player's own character.
 */
using System.Runtime.CompilerServices;

/// <summary>
/// Handles server commands for attacks that have a position but no attacker, and for buff icons of the player's own character.
/// </summary>
static class AreaAttackCommands
{
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var word in (string[])["explode", "explode_land", "explode_test", "projectile", "projectile_test"])
            NetManager.AddCommand(word, Explode);
        NetManager.AddCommand("explode_tgt", ExplodeAtTarget);
        NetManager.AddCommand("setBuff", args => ShowBuff(args, own => own.BuffIconSet(Target(args), BuffIconElement.BuffType.Up, isReset: true)));
        NetManager.AddCommand("setDebuff", args => ShowBuff(args, own => own.BuffIconSet(Target(args), BuffIconElement.BuffType.Down, isReset: true)));
        NetManager.AddCommand("resetBuff", args => ShowBuff(args, own => own.BuffIconSet(Target(args), 0f, isReset: false)));
    }

    // Arguments: team, attacker's ID on the map, three coordinates, skill, an unused value, and optionally a direction.
    static void Explode(string[] args)
    {
        var place = args.Vector(2);
        // Creates nothing if no character has the attacker's seat. Without a direction the attack
        // points along the Z axis.
        if (Sitting(args.Seat(1)) is { } owner)
            Create(args, owner, skill: args.Int(5), place, from: place, direction: args.Length > 7 ? args.Vector(7) : Vector3.UnitZ);
    }

    /// <summary>
    /// The target's seat at index 5 moves the skill to 6 and the direction to 8.
    /// </summary>
    static void ExplodeAtTarget(string[] args)
    {
        var place = args.Vector(2);
        var target = Sitting(args.Seat(5));
        // Unlike in Explode, the owner may be null here. Without a target, the attack starts at
        // the given place, and a missing direction becomes zero.
        Create(args, Sitting(args.Seat(1)), skill: args.Int(6), place, from: target?.Transform.Position ?? place,
            direction: args.Length > 8 ? args.Vector(8) : target?.Transform.Forward ?? Vector3.Zero);
    }

    static void Create(string[] args, FieldPlayerController? owner, int skill, Vector3 place, Vector3 from, Vector3 direction)
    {
        // An unknown skill number creates nothing.
        if (GlobalResources.instance.skillData.Find(skill) is { } row)
            CommonApi.GenerateSkillAttackCollisions(GameSystem.inst.attackCollisionManager, 0, (GameConstants.TeamType)args.Int(0), args.Seat(1), owner,
                row, Clock.Now, null, true, place, 1, from, direction);
    }

    static void ShowBuff(string[] args, Action<PlayerController> show)
    {
        // Argument 0 is the seat of the character concerned; commands for other seats are ignored.
        if (PlayerController.inst is { } own && own.Exists() && own.seatId == args.Seat(0))
            show(own);
    }

    static BuffIconElement.Target Target(string[] args) => (BuffIconElement.Target)(byte)args.Int(1);

    static FieldPlayerController? Sitting(SeatNo seat) => FieldPlayerManager.inst.GetFieldPlayerBySeatId(seat);
}
