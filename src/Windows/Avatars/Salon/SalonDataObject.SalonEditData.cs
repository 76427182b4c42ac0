using static Morvik.Util.SalonUtil;

namespace Morvik.Salon;

public partial class SalonDataObject
{
    /// <summary>What the character has of a kind, and what the player has picked. Both are none where nothing is offered.</summary>
    public sealed class SalonEditData(IHairSatonTypeElement? element, SalonType type)
    {
        IHairSatonTypeElement? originalElement = element, editElement = element;

        public SalonType Type => type;
        public bool IsChanged => editElement != originalElement;
        public int OriginalID => originalElement?.ID ?? -1;

        public IHairSatonTypeElement? Element
        {
            get => editElement;
            set => editElement = value;
        }

        /// <summary>What the server is told.</summary>
        public int SendChangeID => IsChanged ? editElement!.ID
            : type == SalonType.FaceType ? HairSalonModifyRequest.UnchangedFace : HairSalonModifyRequest.Unchanged;

        public void Reset() => editElement = originalElement;
        public void ReflectForOriginal() => originalElement = editElement;
    }
}
