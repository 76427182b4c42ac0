public partial class EmojiText
{
    protected override void BuildMesh(UiMesh mesh)
    {
        base.BuildMesh(mesh);
        // Moves the letters before any picture is added; the pictures get the same offset through
        // origin.
        if (_characterBaseline != 0)
        {
            foreach (ref var vertex in mesh.Vertices)
                vertex = new(vertex.Position + new Vector2(0, _characterBaseline), vertex.TexCoord, vertex.Color);
        }
        if (showRawText || _emojiReplacements.Count == 0)
            return;
        EmojiRenderer.instance.UpdateCache(emojiRequestStr);
        emojiRequestStr = "";
        var origin = Rect.Area.Min + new Vector2(0, _characterBaseline);
        var next = 0;
        foreach (var character in Layout.Characters)
        {
            if (next == _emojiReplacements.Count)
                break;
            if (character.Source != _emojiReplacements[next].source)
                continue;
            // Goes on to the next emoji even if there is no glyph; the placeholder letter then
            // stays visible.
            if (EmojiRenderer.instance.Find(_emojiReplacements[next++].emoji) is { } glyph)
                Replace(mesh, Rectangle.Between(origin + character.Min, origin + character.Max), glyph);
        }
    }

    // The placeholder stays where it is and becomes clear; its colour passes to the picture.
    void Replace(UiMesh mesh, Rectangle box, in EmojiRenderer.Glyph glyph)
    {
        var color = Color.Packed;
        var vertices = mesh.Vertices;
        // Four vertices form a quad. Vertices i and i + 2 are opposite corners, so their mean is
        // its centre.
        for (var i = 0; i < vertices.Length; i += 4)
        {
            if (!box.Contains((vertices[i].Position + vertices[i + 2].Position) / 2))
                continue;
            // If several quads have their centre in the box, all of them become clear and the last
            // one gives the colour.
            color = vertices[i].Color;
            foreach (ref var vertex in vertices.Slice(i, 4))
                vertex = new(vertex.Position, vertex.TexCoord, 0);
        }
        // Keeps the proportions of the glyph: a box 46 high and a glyph of 20 by 23 give a width
        // of 40.
        var width = box.Height * glyph.width / glyph.height;
        mesh.Use(EmojiRenderer.instance.texture);
        mesh.AddQuad(new(box.Center.X - width / 2, box.Y + _emojiBaseline, width, box.Height), EmojiRenderer.instance.UvOf(glyph), color);
    }
}
