using System.Numerics;
using Valley.Engine;
using Valley.Foundation;
using static Valley.BattleView.ViewVectors;

namespace Valley.Client;

/// <summary>The heroes and the pet who stand behind the interface.</summary>
/// <param name="players">Holds a place for each seat.</param>
public sealed class SeatModels(Camera camera, Node players, Node pet)
{
    /// <summary>Degrees for each pixel.</summary>
    private const float DragSpeed = 0.5f;

    /// <summary>Metres between a hat and the name above it.</summary>
    private const float SignGap = 0.06f;

    /// <summary>The player's money lies there, and no name.</summary>
    private const float HeadOfScreen = 76;

    private static int[] Shown => Hub.MainSceneMgr.heroSkinIDArr;

    /// <summary>Somebody who stands there already only turns back to the viewer.</summary>
    public void Show(int skin, int seat)
    {
        Node place = PlaceOf(seat);
        if (Shown[seat] == skin && place.Children is [var standing, ..]) standing.LocalRotation = Quaternion.Identity;
        else if (SqliteHelper.DB.FindRow<Heroskin>(skin) is not { } row) Remove(seat);
        else
        {
            Fill(place, row.HighPolygonModel, row.ScalePosition2, row.Scale2)?.Add<Gestures>();
            Shown[seat] = skin;
        }
    }

    public void Remove(int seat)
    {
        Empty(PlaceOf(seat));
        Shown[seat] = -1;
    }

    /// <summary>Puts a sign over the head of whoever stands in the seat.</summary>
    public void PlaceOver(int seat, Rect sign)
    {
        if (PlaceOf(seat).Children is not [var model, ..] || model.Get<ModelRenderer>()?.Model is not { } shape) return;
        Vector3 top = model.ToWorld(new Vector3(0, shape.HeadTop + SignGap, 0));
        // Seats are measured from the middle of the screen, also while the window is parked elsewhere.
        float height = Canvas.Of(sign.Node)!.Root.Node.Rect!.Height;
        float y = MathF.Min((camera.WorldToViewport(top).Y - 0.5f) * height, height / 2 - HeadOfScreen - sign.Height);
        sign.Node.LocalPosition = new Vector3(sign.Node.LocalPosition.X, y, 0);
    }

    public void ShowPet(int skin)
    {
        if (SqliteHelper.DB.FindRow<Petskin>(skin) is { } row) Fill(pet, row.HighPolygonModel, row.ScalePosition2, row.Scale2);
        else Empty(pet);
    }

    public void Turn(int seat, PointerEvent drag) => Turn(PlaceOf(seat), drag);

    public void TurnPet(PointerEvent drag) => Turn(pet, drag);

    private static void Turn(Node place, PointerEvent drag)
    {
        if (place.Children is [var model, ..]) model.Turn(Vector3.UnitY, -DragSpeed * drag.Delta.X);
    }

    private static void Empty(Node place)
    {
        foreach (Node model in place.Children.ToArray()) model.DestroyNow();
    }

    private static Node? Fill(Node place, int resource, List<int> position, int scale)
    {
        Empty(place);
        if (AnalysisInTranslate.GetResourceObj(resource) is not Template template) return null;
        Node model = template.Copy(place);
        model.LocalPosition = position is [var x, var y, var z] ? new Vector3(x, y, z) * Thousandth : Vector3.Zero;
        model.LocalScale = new Vector3(scale * Thousandth);
        return model;
    }

    private Node PlaceOf(int seat) => players.Need($"player{seat}");
}
