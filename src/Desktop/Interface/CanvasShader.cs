/*
 * Holds the GLSL that turns each instance of a mark into a square of two triangles and colours its
 * pixels. The vertex stage picks a corner by gl_VertexID, turns it by fall.z and hands the mark's
 * values on unblended; its inputs 0 to 9 must keep the order and types that
 * CanvasPainter.BeginAtMark sets, six float vectors and then four byte colours. Boxes alone get
 * room for their shadow: half sizes 50 by 20 with drop 4 and blur 10 grow to 66 by 36. The pixel
 * stage paints the mark, then multiplies by clip and sweep, which suits only premultiplied
 * blending, as CanvasPainter.Draw sets it.
 */
namespace Quenvar.Desktop;

/// <summary>One shader paints every kind of mark, so a whole screen of interface can be a single draw call.</summary>
static class CanvasShader
{
    /// <summary>Marks are placed with y up; inside a mark y grows downwards, as in pictures.</summary>
    public const string Vertex = """
        layout(location = 0) in vec4 area; layout(location = 1) in vec4 form; layout(location = 2) in vec4 fall;
        layout(location = 3) in vec4 extra; layout(location = 4) in vec4 clip; layout(location = 5) in vec4 sweep;
        layout(location = 6) in vec4 top; layout(location = 7) in vec4 bottom; layout(location = 8) in vec4 edge; layout(location = 9) in vec4 shade;
        uniform mat4 view;
        out vec2 at; out vec2 spot;
        flat out vec2 size_; flat out vec4 form_; flat out vec4 fall_; flat out vec4 extra_; flat out vec4 clip_; flat out vec4 sweep_;
        flat out vec4 top_; flat out vec4 bottom_; flat out vec4 edge_; flat out vec4 shade_; flat out vec2 down_;
        void main() {
            size_ = area.zw; form_ = form; fall_ = fall; extra_ = extra; clip_ = clip; sweep_ = sweep;
            top_ = top; bottom_ = bottom; edge_ = edge; shade_ = shade;
            vec2 corner = vec2[](vec2(-1, -1), vec2(-1, 1), vec2(1, 1), vec2(-1, -1), vec2(1, 1), vec2(1, -1))[gl_VertexID];
            float room = fall.w == 0.0 ? fall.y + abs(fall.x) + 2.0 : 0.0;
            at = corner * (area.zw + room);
            float c = cos(fall.z), s = sin(fall.z);
            spot = area.xy + mat2(c, s, -s, c) * vec2(at.x, -at.y);
            down_ = vec2(-s, c);
            gl_Position = view * vec4(spot, 0, 1);
        }
        """;

    /// <summary>
    /// Without ONLY_BOXES, paint() picks by fall.w: 0 a panel, 1 a letter, 2 a picture, anything
    /// else rays, so neighbours of different kinds can share a call. Both textures are read before
    /// that choice, even for a box. BoxPixel never looks at fall.w and would paint a letter as a
    /// panel, so CanvasPainter gives it only runs that pass IsLargeBox. Edges in both come from
    /// covered(), where unit is the size of one screen pixel in the mark's units: with unit 0.5,
    /// depth 0.25 gives full cover, 0 gives half and -0.25 none, which keeps edges about one pixel
    /// wide at any scale.
    /// </summary>
    public const string Pixel = PixelBody;

    /// <summary>
    /// Paints boxes only. Software drivers run every branch and read every texture for every pixel; without them large sheets cost half.
    /// </summary>
    public const string BoxPixel = "#define ONLY_BOXES\n" + PixelBody;

    /// <summary>Colours are kept multiplied by their cover, so layers stack with one formula.</summary>
    const string PixelBody = """
        in vec2 at; in vec2 spot; out vec4 pixel;
        flat in vec2 size_; flat in vec4 form_; flat in vec4 fall_; flat in vec4 extra_; flat in vec4 clip_; flat in vec4 sweep_;
        flat in vec4 top_; flat in vec4 bottom_; flat in vec4 edge_; flat in vec4 shade_; flat in vec2 down_;
        uniform sampler2D distances; uniform sampler2D pictures;
        uniform vec4 grain; // size of one pixel of: the distances, a silhouette, the pictures (both ways)
        float unit;

        vec4 ink(vec4 colour, float cover) { return vec4(colour.rgb, 1) * colour.a * cover; }
        vec4 over(vec4 upper, vec4 lower) { return upper + lower * (1.0 - upper.a); }
        float covered(float depth) { return clamp(depth / unit + 0.5, 0.0, 1.0); }
        float roundBox(vec2 p, vec2 size, float radius) {
            vec2 q = abs(p) - size + radius;
            return radius - length(max(q, 0.0)) - min(max(q.x, q.y), 0.0);
        }

        float outline(vec2 p) {
            float notch = extra_.z, body = roundBox(p, size_, form_.x);
            return notch == 0.0 ? body : min(body, (abs(p.y) * abs(notch) / size_.y + size_.x - abs(notch) - p.x * sign(notch)) * 0.7);
        }

        // form: corner radius, border, lip under the face, highlight. fall: shadow drop and blur.
        // extra: stripe width and phase, notch of the right end (of the left if negative).
        vec4 panel() {
            float border = form_.y, lip = form_.z, shine = form_.w, drop = fall_.x, blur = max(fall_.y, unit);
            float body = outline(at);
            float shadow = smoothstep(-blur, blur, outline(at - down_ * drop));
            vec2 p = at + vec2(0, lip * 0.5), inner = size_ - border - vec2(0, lip * 0.5);
            float corner = max(form_.x - border, 0.0), face = min(roundBox(p, inner, corner), body - border);
            vec4 paint = mix(top_, bottom_, smoothstep(-inner.y, inner.y, p.y));
            if (shine != 0.0) {
                float crescent = covered(face) - covered(roundBox(p - vec2(0, abs(shine)), inner, corner));
                paint.rgb = mix(paint.rgb, vec3(shine > 0.0 ? 1 : 0), max(crescent, 0.0) * (shine > 0.0 ? 0.55 : 0.10));
                if (shine > 0.0) paint.rgb += 0.08 * smoothstep(0.25, -0.25, p.y / inner.y);
            }
            if (extra_.x > 0.0) paint.rgb += 0.10 * covered((abs(fract((at.x + at.y + extra_.y) / extra_.x) - 0.5) - 0.25) * extra_.x * 0.7);
            vec4 colour = mix(ink(edge_, 1.0), ink(paint, 1.0), covered(face)) * covered(body);
            return over(colour, ink(shade_, shadow * (1.0 - covered(body))));
        }

        // How deep a point lies inside the letter or silhouette, in units.
        float depthAt(vec2 uv) { return (texture(distances, uv).r * 2.0 - 1.0) * form_.x; }

        // form: reach of the distances, outline width, shadow drop, height above the capitals' middle. fall.x: type size.
        // With an outline width it paints only what lies behind the letters.
        vec4 letter(float depth, float low) {
            if (form_.y > 0.0) return over(ink(edge_, covered(depth + form_.y)), ink(shade_, covered(low + form_.y)));
            return ink(mix(top_, bottom_, clamp((at.y - form_.w) / fall_.x / 0.711 + 0.5, 0.0, 1.0)), covered(depth));
        }

        // form: reach, outline width, shadow drop, shadow blur. top: tint. bottom: flat colour laid over, as strong as its alpha.
        vec4 picture(vec4 colour, float depth, float low) {
            colour *= vec4(top_.rgb, 1) * top_.a;
            colour.rgb = mix(colour.rgb, bottom_.rgb * colour.a, bottom_.a);
            vec4 rim = form_.y > 0.0 ? ink(edge_, covered(depth + form_.y)) : vec4(0);
            float blur = max(form_.w, unit);
            return over(colour, over(rim, ink(shade_, smoothstep(-blur, blur, low + form_.y))));
        }

        // Twelve rays that fade toward the rim: the twelfth power of a direction turns twelve times as fast, without any arc tangent.
        vec4 rays() {
            float far = length(at);
            vec2 z = at / max(far, 0.001);
            z = vec2(z.x * z.x - z.y * z.y, 2.0 * z.x * z.y);
            z = vec2(z.x * z.x - z.y * z.y, 2.0 * z.x * z.y);
            float wave = z.y * (3.0 - 4.0 * z.y * z.y), soft = 12.0 * unit / max(far, 1.0) + 0.08;
            return ink(top_, smoothstep(-soft, soft, wave) * (1.0 - smoothstep(0.25, 1.0, far / size_.x)));
        }

        // The part of a pie from the top clockwise to the direction in sweep.
        float swept() {
            if (sweep_.z == 0.0) return 1.0;
            float begun = at.x, ended = at.x * -sweep_.y - at.y * sweep_.x;
            return covered(sweep_.x >= 0.0 ? min(begun, ended) : max(begun, ended));
        }

        // Letters and pictures share their texture reads.
        vec4 paint() {
        #ifdef ONLY_BOXES
            return panel();
        #else
            vec2 place = mix(extra_.xy, extra_.zw, at / size_ * 0.5 + 0.5);
            vec2 lower = place - down_ * form_.z * (extra_.zw - extra_.xy) / size_ * 0.5;
            lower = clamp(lower, min(extra_.xy, extra_.zw), max(extra_.xy, extra_.zw));
            float sheet = fall_.w == 2.0 ? grain.y : grain.x;
            float depth = depthAt(place * sheet), low = depthAt(lower * sheet);
            vec4 seen = texture(pictures, place * grain.zw);
            return fall_.w == 0.0 ? panel() : fall_.w == 1.0 ? letter(depth, low) : fall_.w == 2.0 ? picture(seen, depth, low) : rays();
        #endif
        }

        void main() {
            unit = length(vec2(dFdx(at.y), dFdy(at.y)));
            vec2 room = min(spot - clip_.xy, clip_.zw - spot);
            float inside = sweep_.w > 0.0 ? clamp(room.y / sweep_.w, 0.0, 1.0) : covered(room.y);
            pixel = paint() * covered(room.x) * inside * swept();
        }
        """;
}
