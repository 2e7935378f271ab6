/*
 * A protobuf message written by hand, without a descriptor. WriteTo, CalculateSize and MergeFrom
 * must agree on the same two fields.
 */
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Festival;

/// <summary>message Vote { string wish = 1; int32 votes = 2; }</summary>
public sealed class Vote : IMessage
{
    /// <summary>
    /// A tag is the field number shifted by 3, plus the wire type: 10 for the string and 16 for the
    /// varint.
    /// </summary>
    private const uint WishTag = 1 << 3 | 2, VotesTag = 2 << 3;

    public string Wish { get; set; } = "";

    public int Votes { get; set; }

    public MessageDescriptor Descriptor => throw new NotSupportedException();

    public void WriteTo(CodedOutputStream output)
    {
        output.WriteTag(WishTag);
        output.WriteString(Wish);
        output.WriteTag(VotesTag);
        output.WriteInt32(Votes);
    }

    /// <summary>
    /// The 2 stands for the two tags of one byte each. Both fields are written even when empty or
    /// 0, so both are counted.
    /// </summary>
    public int CalculateSize() => 2 + CodedOutputStream.ComputeStringSize(Wish) + CodedOutputStream.ComputeInt32Size(Votes);

    public void MergeFrom(CodedInputStream input)
    {
        while (input.ReadTag() is var tag and not 0)
        {
            switch (tag)
            {
                case WishTag: Wish = input.ReadString(); break;
                case VotesTag: Votes = input.ReadInt32(); break;
                // Skips the content of an unknown field, so that the next read starts at a tag.
                default: input.SkipLastField(); break;
            }
        }
    }
}
