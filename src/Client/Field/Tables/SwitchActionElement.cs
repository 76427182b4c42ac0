using System.Globalization;
using static SwitchActionData;

public sealed class SwitchActionElement : ITableRecord
{
    public int id, map_no;
    public SwitchCondition switch_condition;

    /// <summary>Two opposite corners of the switch's area, as text.</summary>
    public string switch_value1 = "", switch_value2 = "";

    /// <summary>Whether the switch can be triggered again after its action has ended.</summary>
    public bool loop;
    public ActionType action_type;
    public string action_value = "";
    public ClearCondition clear_condition;

    /// <summary>ID of the switch that ends the action, or seconds after which the action ends.</summary>
    public int clear_value;

    public Vector3? action_position { get; private set; }
    public float? angle { get; private set; }

    /// <summary>Area of the switch; null if one of its corners is invalid.</summary>
    public (Vector3 left_bottom, Vector3 right_top)? GetSwitchArea() =>
        ReadNumbers(switch_value1) is [var x1, var y1, var z1, ..] && ReadNumbers(switch_value2) is [var x2, var y2, var z2, ..]
        && new Vector3(x1, y1, z1) is var a && new Vector3(x2, y2, z2) is var b && float.IsFinite((a - b).LengthSquared())
            ? (Vector3.Min(a, b), Vector3.Max(a, b))
            : null;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref map_no, "Fields");
        c.U8(ref switch_condition);
        c.Str8(ref switch_value1);
        c.Str8(ref switch_value2);
        c.Bool(ref loop);
        var place = ReadNumbers(c.Str8("action_position"));
        action_position = place is [var x, var y, var z, ..] ? new Vector3(Finite(x), Finite(y), Finite(z)) : null;
        angle = place is [_, _, _, var turn, ..] ? Finite(turn) : null;
        c.U8(ref action_type);
        c.Str8(ref action_value, id, column: 1);
        c.U8(ref clear_condition);
        c.I32(ref clear_value, clear_condition == ClearCondition.kSwitch ? "SwitchActions" : null);
    }

    static float[] ReadNumbers(string written) =>
        [.. written.Split(',').Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : float.NaN)];

    static float Finite(float number) => float.IsFinite(number) ? number : 0;
}
