namespace Grimhold.Content;

/// <summary>The board at the gate of an invaded base, which tells whose it is and how much there is to take.</summary>
internal static class InvasionSign
{
    public static SceneObject Build()
    {
        var sign = SceneObject.Template("Sign");
        sign.AddModel("Post", MeshBuilder.Build(mesh =>
        {
            mesh.Solid(0x8890BC, foot: 0.6f).At(0, 0.12f).Box(0.7f, 0.24f, 0.7f, 0.05f);
            mesh.Solid(Palette.DarkWood).At(0, 0.9f).Box(0.2f, 1.6f, 0.2f);
        }));

        var board = sign.AddWorldCanvas("Board", Vector3.Up * 2.2f).AddImage("Plate", Skin.Plate, Palette.PaleWood)
            .Sized(300, 140);
        sign.Add(new BaseInvasionInfo
        {
            _playerNameLabel = board.AddLabel("Name", "", TextStyles.Amount).AlongTop(60, 8, sides: 16),
            _brainPowerLabel = board.AddLabel("Brain power", "", TextStyles.Amount with { Size = 46 })
                .AlongBottom(66, 8, sides: 16),
        });
        return sign;
    }
}
