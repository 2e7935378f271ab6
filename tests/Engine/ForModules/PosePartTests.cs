/*
 * Splits a small skinned model into one child node per bone in use, shows the parts in place of
 * the whole, and then removes them again.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed class PosePartTests : EngineTest
{
    /// <summary>A square of two triangles; only the second one has a corner at the head.</summary>
    [Fact]
    public void A_model_is_taken_apart_bone_by_bone()
    {
        WorldVertex[] corners =
            [new(Vector3.Zero, 0, 0), new(Vector3.UnitX, 0, 0), new(Vector3.UnitY, 0, 0), new(new Vector3(1, 1, 0), 0, (uint)Bone.Head)];
        Node node = new("model");
        ModelRenderer whole = node.Add<ModelRenderer>();
        whole.Model = new Model(new Mesh(corners, [0, 1, 2, 1, 3, 2]), new Rig(new Vector3[Rig.BoneCount]), [], []);
        Dev_PosePart parts = node.Add<Dev_PosePart>();

        parts.SplitMesh(recalcBound: true);
        parts.ShowMeshSplit(true);
        Assert.Equal(["Root", "Head"], node.Children.Select(child => child.Name));
        ModelRenderer head = node.Need<ModelRenderer>("Head");
        Assert.Equal((false, true), (whole.Enabled, head.Enabled));
        // The indices are not renumbered, so corner 0 stays in the list though no triangle of this
        // part uses it. It now lies at corner 1's position instead of the origin.
        Assert.Equal([1, 3, 2], head.Model!.Mesh.Indices);
        Assert.Equal(Vector3.UnitX, head.Model.Mesh.Vertices[0].Position);

        // This child was not made by SplitMesh but bears a part's name, and it must go too.
        Node copy = new("Head", node);
        copy.Add<ModelRenderer>();
        parts.DeleteSplitForce();
        Assert.Empty(node.Children);
        Assert.True(EngineObject.Exists(whole));
    }
}
