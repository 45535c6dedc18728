namespace Grimhold.Content;

/// <summary>Standing letters that curve round the front of its spot. They block nothing.</summary>
public sealed class InscriptionDescription : ObjectDescription
{
    /// <summary>The key of the text.</summary>
    public string Text = "";

    /// <summary>Metres from the spot to the letters.</summary>
    public float Radius = 2;

    public override void Build(ObjectSite site)
    {
        site.Expect(Localization.KeyExist(Text), $"a known text key, not \"{Text}\"");
        site.Expect(Radius > 0, "a radius above 0");

        var ring = site.Root.AddChild("Letters", Vector3.Up * 0.65f);
        var canvas = site.Root.AddWorldCanvas("Source", Vector3.Zero);
        ring.Add(new CircularTextMeshProXZ
        {
            Source = canvas.AddLabel("Text", Text, TextStyles.Banner),
            Radius = Radius,
        });
    }
}
