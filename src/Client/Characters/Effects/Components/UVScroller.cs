/// <summary>Moves or scales the textures on the surface of its object.</summary>
[EffectPart]
public sealed class UVScroller : Component
{
    [Bound]
    public sealed class MaterialScrollData
    {
        [Bound] public Material? m_TargetMaterial;
        [Bound] public List<string> m_TargetTextureNames = ["_MainTex"];
        [Bound] public Vector2 m_OffsetAnimeValue;
        [Bound] public Vector2 m_ScaleAnimeValue = Vector2.One;

        public bool AddTargetTexture(string name)
        {
            m_TargetTextureNames.Add(name);
            return true;
        }

        public void RemoveAtTargetTexture(int index) => m_TargetTextureNames.RemoveAt(index);
        public bool CompareMaterial(Material material) => m_TargetMaterial == material;
    }

    [Bound] List<MaterialScrollData> m_MaterialScrollDatas = [];
    [Bound] bool m_MateriaInstantiate = true;

    public List<MaterialScrollData> MaterialScrollDatas => m_MaterialScrollDatas;

    public bool MaterialInstantiate
    {
        get => m_MateriaInstantiate;
        set => m_MateriaInstantiate = value;
    }

    protected override void OnCreate()
    {
        if (!m_MateriaInstantiate || Get<Renderer>() is not { } renderer)
            return;
        foreach (var copy in renderer.Materials)
        {
            if (m_MaterialScrollDatas.Find(data => data.m_TargetMaterial is { } target && target.Name + " (Instance)" == copy.Name) is { } data)
                data.m_TargetMaterial = copy;
        }
    }

    protected override void OnUpdate()
    {
        const float nothing = 1e-10f;
        var time = Clock.GameTime;
        foreach (var data in m_MaterialScrollDatas)
        {
            if (!data.m_TargetMaterial.Exists())
                continue;
            var moves = data.m_OffsetAnimeValue.LengthSquared() >= nothing;
            var grows = (data.m_ScaleAnimeValue - Vector2.One).LengthSquared() >= nothing;
            foreach (var texture in data.m_TargetTextureNames)
            {
                if (texture.Length == 0 || !moves && !grows)
                    continue;
                var (scale, offset) = data.m_TargetMaterial.GetPlacement(texture);
                data.m_TargetMaterial.SetPlacement(texture, grows ? data.m_ScaleAnimeValue * (float)time : scale,
                    moves ? new((float)(data.m_OffsetAnimeValue.X * time % 1), (float)(data.m_OffsetAnimeValue.Y * time % 1)) : offset);
            }
        }
    }
}
