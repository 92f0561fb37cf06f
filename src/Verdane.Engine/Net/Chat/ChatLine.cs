namespace Verdane.Engine.Net;

/// <summary>One message. Other players wrote both texts, so show them literally.</summary>
public readonly record struct ChatLine(string Sender, string Text);
