namespace Engine;

/// <summary>
/// All graphics of a canvas in drawing order, each with the opacity, clipping and offset that it takes over from its parents.
/// </summary>
sealed partial class CanvasTree(Canvas canvas)
{
    /// <summary>Opacity, clipping and offset that apply to an object and everything below it.</summary>
    struct Branch
    {
        public int Parent;
        public LayoutRect Rect;
        public GroupState? Group;
        public RectMask? Mask;

        public float Alpha;
        public Vector2 Nudge;
        public Vector2 ClipMin, ClipMax;
        public Vector2 FadeMin, FadeMax;
    }

    struct Leaf
    {
        public Graphic Graphic;
        public int Branch;
        public int Version;
        public Vector2 XAxis, YAxis, Origin;
    }

    Branch[] _branches = new Branch[16];
    Leaf[] _leaves = new Leaf[64];
    int _branchCount;
    int _structure = -1, _content = -1;

    public int Count { get; private set; }

    /// <summary>Updates the list of graphics and their triangles after objects have changed. Does nothing if nothing has changed.</summary>
    public void Update()
    {
        Collect();
        if (_content == UiChanges.Content)
            return;
        // Stores the number of changes before the meshes are built, so that changes made during the build are handled in the next frame.
        _content = UiChanges.Content;
        PlaceBranches();
        Emit();
    }

    void Collect()
    {
        if (_structure == UiChanges.Structure)
            return;
        var before = Count;
        var branchesBefore = _branchCount;
        Count = 0;
        _branchCount = 0;
        AddBranch(-1, canvas.Rect, null, null);
        Walk(canvas.Object, 0);
        if (before > Count)
            Array.Clear(_leaves, Count, before - Count);
        if (branchesBefore > _branchCount)
            Array.Clear(_branches, _branchCount, branchesBefore - _branchCount);
        _structure = UiChanges.Structure;
        _content = -1;
    }

    void Walk(SceneObject thing, int branch)
    {
        if (thing.IsDying || !thing.ActiveInHierarchy || thing.Transform is not LayoutRect rect)
            return;
        var group = default(GroupState);
        var mask = default(RectMask);
        var components = thing.Components;
        var firstLeaf = Count;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.Enabled || component.IsDying)
                continue;
            if (component is Graphic graphic)
                AddLeaf(graphic, branch);
            else if (component is GroupState found)
                group = found;
            else if (component is RectMask cut)
                mask = cut;
        }
        if (group is not null || mask is not null || rect.Nudge != Vector2.Zero)
        {
            branch = AddBranch(branch, rect, group, mask);
            for (var i = firstLeaf; i < Count; i++)
                _leaves[i].Branch = branch;
        }
        var children = thing.Children;
        for (var i = 0; i < children.Count; i++)
            Walk(children[i], branch);
    }

    int AddBranch(int parent, LayoutRect rect, GroupState? group, RectMask? mask)
    {
        if (_branchCount == _branches.Length)
            Array.Resize(ref _branches, _branchCount * 2);
        _branches[_branchCount] = new() { Parent = parent, Rect = rect, Group = group, Mask = mask };
        return _branchCount++;
    }

    void AddLeaf(Graphic graphic, int branch)
    {
        if (Count == _leaves.Length)
            Array.Resize(ref _leaves, Count * 2);
        ref var leaf = ref _leaves[Count++];
        if (leaf.Graphic != graphic)
            leaf = new() { Graphic = graphic, Version = -1 };
        leaf.Branch = branch;
    }
}
