namespace Verdane.Content.Models;

/// <summary>Colouring and shading of pieces.</summary>
public static class Painting
{
    extension(Color color)
    {
        /// <summary>The colour darkened (below 1) or lightened (above 1).</summary>
        public Color Tone(float factor) =>
            new(MathF.Min(color.R * factor, 1), MathF.Min(color.G * factor, 1), MathF.Min(color.B * factor, 1), color.A);

        public Color Mix(Color other, float share) => Color.Mix(color, other, share);
    }

    extension(Piece piece)
    {
        public Piece Paint(Color color) => piece.Paint((_, _) => color);

        /// <summary>Recolours each corner from its position and present colour.</summary>
        public Piece Paint(Func<Vector3, Color, Color> paint)
        {
            foreach (ref var corner in piece.Corners)
                corner.Color = paint(corner.Position, corner.Color);
            return piece;
        }

        /// <summary>Paints the whole triangles that <paramref name="where"/> picks by centre and normal: stripes, moss, stains.</summary>
        public Piece PaintFaces(Color color, Func<Vector3, Vector3, bool> where)
        {
            var corners = piece.Corners;
            for (var i = 0; i < corners.Length; i += 3)
            {
                var centre = (corners[i].Position + corners[i + 1].Position + corners[i + 2].Position) / 3;
                if (where(centre, Normals.OfTriangle(corners, i)))
                    corners[i].Color = corners[i + 1].Color = corners[i + 2].Color = color;
            }

            return piece;
        }

        /// <summary>Blends from the present colour at the bottom of the piece to <paramref name="top"/>.</summary>
        public Piece Fade(Color top)
        {
            var (min, max) = piece.Extent;
            return piece.Paint((point, color) => color.Mix(top, (point.Y - min.Y) / MathF.Max(max.Y - min.Y, 1e-4f)));
        }

        /// <summary>Darkens the piece towards its bottom, which seats it on whatever is below.</summary>
        public Piece Shade(float depth = 0.25f)
        {
            var (min, max) = piece.Extent;
            return piece.Paint((point, color) => color.Tone(1 - depth * (max.Y - point.Y) / MathF.Max(max.Y - min.Y, 1e-4f)));
        }

        /// <summary>Gives each triangle a slightly different tone, which makes facets read, unless it is to look round.</summary>
        public Piece Mottle(float amount = 0.06f)
        {
            var corners = piece.Corners;
            for (var i = 0; i < corners.Length; i++)
            {
                var contrast = amount * (1 - corners[i].Smoothness);
                corners[i].Color = corners[i].Color.Tone(1 + contrast * (Hash.Unit(piece.FirstCorner, i / 3) * 2 - 1));
            }

            return piece;
        }

        public Piece Glow(float strength = 1)
        {
            foreach (ref var corner in piece.Corners)
                corner.Glow = strength;
            return piece;
        }

        /// <summary>Lets the daylight through, as a window does for whoever is in the room.</summary>
        public Piece Daylit(float strength) => piece.Glow(-strength);

        /// <summary>Lets the sun shine through, as panes do.</summary>
        public Piece Clear()
        {
            foreach (ref var corner in piece.Corners)
                corner.IsClear = true;
            return piece;
        }

        /// <summary>Shades the piece as a rounded surface instead of facet by facet, or as something between the two.</summary>
        public Piece Smooth(float share = 1)
        {
            foreach (ref var corner in piece.Corners)
                corner.Smoothness = share;
            return piece;
        }
    }
}
