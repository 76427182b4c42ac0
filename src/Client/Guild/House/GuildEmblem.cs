using System.Collections;

namespace GuildRoom;

/// <summary>The guild's emblem above the fire in the guild's hall. Guilds without an emblem see a general guild sign there.</summary>
public sealed class GuildEmblem : Component
{
    const float Half = 0.58f;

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
        var board = Object.Add<MeshRenderer>();
        board.Mesh = Board();
        board.SharedMaterial = look;
        board.CastsShadow = false;
        Transform.Position = place;
    }

    static Mesh Board()
    {
        var corners = new Vector2[] { new(0, 0), new(0, 1), new(1, 1), new(1, 0) };
        return new("Emblem", [.. corners.Select(corner => new MeshVertex(new((corner.X * 2 - 1) * Half, (corner.Y * 2 - 1) * Half, 0), -Vector3.UnitZ,
            uint.MaxValue, texCoord: corner))],
            [0, 1, 2, 0, 2, 3]);
    }
}
