using System.Collections;

namespace GuildRoom;

/// <summary>The guild's emblem above the fire in the guild's hall. Guilds without an emblem see a general guild sign there.</summary>
public sealed class GuildEmblem : Component
{
    const float Half = 0.58f;

    /// <summary>Colour of the board on which the general sign is.</summary>
    const uint Ground = 0xFF593428;

    static readonly Vector3 place = new(0, 3.5f, 18.06f);

    public static GuildEmblem Create() => new SceneObject(nameof(GuildEmblem)).Add<GuildEmblem>();

    protected override void OnCreate() => StartTask(Show());

    IEnumerator Show()
    {
        Texture? picture = null;
        yield return ProfileIcon.GetGuildPicture(found => picture = found, PlayerController.inst.guildNo);
        if (picture is null)
            yield break;
        var look = new Material("Effect");
        look.SetTexture("_MainTex", picture);
        Hang(look, uint.MaxValue, place);
        // Hides the general sign, which would be visible through the emblem's transparent parts.
        Hang(new("Solid"), Ground, place + 0.02f * Vector3.UnitZ);
    }

    void Hang(Material look, uint color, Vector3 position)
    {
        var board = new SceneObject("board", Object).Add<MeshRenderer>();
        board.Mesh = Board(color);
        board.SharedMaterial = look;
        board.CastsShadow = false;
        board.Transform.Position = position;
    }

    static Mesh Board(uint color)
    {
        var corners = new Vector2[] { new(0, 0), new(0, 1), new(1, 1), new(1, 0) };
        return new("Emblem", [.. corners.Select(corner => new MeshVertex(new((corner.X * 2 - 1) * Half, (corner.Y * 2 - 1) * Half, 0), -Vector3.UnitZ,
            color, texCoord: corner))],
            [0, 1, 2, 0, 2, 3]);
    }
}
