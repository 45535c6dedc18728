namespace Grimhold.Content;

/// <summary>Portraits on any screen.</summary>
public static class AvatarWidgets
{
    /// <summary>Thick enough to hide the square corners of the picture under it.</summary>
    private static readonly Sprite Frame = new(100, 100, canvas =>
    {
        canvas.DrawBox(6, 6, 88, 88, 17, Brush.Line(Palette.Ink, 11));
        canvas.DrawBox(6, 6, 88, 88, 17, Brush.Line(Color.White, 4));
    });

    /// <summary>A framed portrait. Fill it with <see cref="AvatarPanel.SetAvatar"/>.</summary>
    /// <param name="isPlayers">It shows the player's own by itself.</param>
    /// <param name="canBePressed">Whether a press on his own portrait tells him how to change it.</param>
    public static AvatarPanel AddAvatar(
        this SceneComponent parent, string name, float size, bool isPlayers = false, bool canBePressed = true)
    {
        var panel = parent.Put(name, new AvatarPanel { isPlayers = isPlayers }).Sized(size);
        var window = panel.Put("Window", new Mask());
        window.Rect.Between(new Vector2(0.08f), new Vector2(0.92f));
        panel._avatarImage = window.AddIcon("Picture", AvatarPictures.Nobody).Stretch();

        panel.AddImage("Frame", Frame).Stretch().CatchesInput = isPlayers && canBePressed;
        if (isPlayers && canBePressed) panel._avatarButton = panel.Pressable();
        return panel;
    }
}
